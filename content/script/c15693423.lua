-- Fair Shares at Closing Time
local s = GetID()

function s.excess(e, p)
  local own = Duel.CountCards(p, LOCATION_ONFIELD) + (e:GetHandler():IsLocation(LOCATION_HAND) and 1 or 0)
  return Duel.CountCards(p, 0, LOCATION_ONFIELD) - own
end

function s.operation(e, p)
  local count = s.excess(e, p)
  if count > 0 then Duel.Banish(Duel.Select(SELECT_BANISH, 1 - p, nil, LOCATION_ONFIELD, 0, count), POS_FACEDOWN) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_BANISH, times = TIMING_BATTLE_PHASE_ENDS,
    condition = function() return Duel.GetPhase() == PHASE_BATTLE end,
    possible = function(e, p) return s.excess(e, p) > 0 and Duel.Has(Card.IsAbleToRemove, p, 0, LOCATION_ONFIELD) end,
    operation = s.operation,
  })
  aux.AddPlayFromEmptyField(c)
end
