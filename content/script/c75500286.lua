-- Put By in the Tea Caddy
local s = GetID()

function s.operation(_, p)
  local kept = Duel.Select(SELECT_BANISH, p, Card.IsAbleToRemove, LOCATION_DECK, 0):First()
  if not kept or Duel.Banish(kept) == 0 then return end
  local moves = kept:GetMoveCount()
  aux.Later(p, function() if kept:GetMoveCount() == moves then Duel.SendToHand(kept) end end, aux.OwnPhase(PHASE_STANDBY))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_BANISH | CATEGORY_FROM_DECK, possible = aux.Exists(Card.IsAbleToRemove, LOCATION_DECK),
    operation = s.operation,
  })
end
