-- Straw Man, Back Next Year
local s = GetID()

function s.canBurn(_, p) return Duel.Has(nil, p, LOCATION_ONFIELD) and Duel.Has(nil, p, 0, LOCATION_ONFIELD) end

function s.burn(e, p)
  if not s.canBurn(e, p) or not Duel.Has(aux.CanBeReached, p, 0, LOCATION_ONFIELD) then return end
  local own = Duel.Select(SELECT_DESTROY, p, nil, LOCATION_ONFIELD, 0)
  Duel.Destroy(own:Add(Duel.Select(SELECT_DESTROY, p, nil, 0, LOCATION_ONFIELD)))
end

function s.promise(e, p)
  local c = e:GetHandler()
  local moves = c:GetMoveCount()
  aux.Later(p, function()
    if c:GetMoveCount() == moves and c:IsLocation(LOCATION_GRAVE) and c:IsCanBeSpecialSummoned() then Duel.SpecialSummon(c, p) end
  end, aux.AnyPhase(PHASE_STANDBY))
end

function s.initial_effect(c)
  aux.AddFusionProcCode2(c, 63362460, 81866673)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{count = 1, key = 1, category = CATEGORY_DESTROY, possible = s.canBurn, operation = s.burn})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED, desc = 1, count = 1, key = 2, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    condition = function() return c:IsLocation(LOCATION_GRAVE) end, operation = s.promise,
  })
end
