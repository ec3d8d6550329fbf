-- Parcel to Follow
local s = GetID()

function s.operation(_, p)
  local parcel = Duel.Select(SELECT_BANISH, p, Card.IsAbleToRemove, LOCATION_DECK, 0):First()
  if not parcel then return end
  Duel.Banish(parcel)
  local moves = parcel:GetMoveCount()
  aux.Later(p, function() if parcel:GetMoveCount() == moves then Duel.SendToHand(parcel) end end, aux.OwnPhase(PHASE_STANDBY))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_BANISH | CATEGORY_FROM_DECK, possible = aux.Exists(Card.IsAbleToRemove, LOCATION_DECK), operation = s.operation,
  })
end
