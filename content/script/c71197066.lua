-- Worm of the Eight Sluices
local s = GetID()

s.flood = {
  can = aux.Exists(Card.IsAbleToRemove, LOCATION_DECK, 0, 8),
  act = function(_, p) Duel.Banish(Duel.GetTopCards(p, 8), POS_FACEDOWN) end,
}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({range = LOCATION_HAND | LOCATION_GRAVE, count = 1, key = 1, cost = s.flood}, aux.SummonsItself()))
  c:RegisterEffect(Effect.Ignition({
    desc = 1, count = 1, key = 2, cost = aux.BanishFaceDownCost(LOCATION_EXTRA, 3),
  }, aux.Destroys(Card.IsFaceup, 0, LOCATION_MZONE)))
end
