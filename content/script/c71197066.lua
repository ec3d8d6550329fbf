-- Worm of the Eight Sluices
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({range = LOCATION_HAND | LOCATION_GRAVE, count = 1, key = 1, cost = aux.BanishTopCost(8)}, aux.SummonsItself()))
  c:RegisterEffect(Effect.Ignition({
    desc = 1, count = 1, key = 2, cost = aux.BanishFaceDownCost(LOCATION_EXTRA, 3),
  }, aux.Destroys(Card.IsFaceup, 0, LOCATION_MZONE)))
end
