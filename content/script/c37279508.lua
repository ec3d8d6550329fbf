-- Prismlet Moonbow
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsAttribute(ATTRIBUTE_DARK) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_CALCULATING, any = true, cost = aux.DetachCost(1), possible = aux.Exists(aux.FoeOf, 0, LOCATION_MZONE),
    operation = function(_, p) for m in Duel.Find(aux.FoeOf, p, LOCATION_MZONE):Each() do aux.Change(m, EFFECT_ADD_ATTACK, 1000, RESET_BATTLE) end end,
  })
end
