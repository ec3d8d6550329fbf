-- Korvath in Frost
local s = GetID()

function s.canFreeze(m) return m:IsAbleToRemove() end
function s.freeze(_, p) Duel.Banish(Duel.Select(SELECT_BANISH, p, s.canFreeze, LOCATION_MZONE, LOCATION_MZONE)) end
function s.thaw(_, p) Duel.Destroy(Duel.Find(nil, p, 0, LOCATION_MZONE)) end

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 68468459, function(m) return m:IsType(TYPES_EXTRA_DECK) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    count = 1, key = 1, category = CATEGORY_BANISH, cost = aux.SendCost(aux.IsKorvathFusion, LOCATION_EXTRA),
    possible = function(_, p) return Duel.Has(s.canFreeze, p, LOCATION_MZONE, LOCATION_MZONE) end, operation = s.freeze,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED, desc = 1, count = 1, key = 2, category = CATEGORY_DESTROY, condition = aux.CameFromField,
    operation = function(_, p) aux.Later(p, s.thaw) end,
  })
end
