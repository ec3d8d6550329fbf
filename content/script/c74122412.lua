-- Mirrorite in a Razor
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.PayLife(800)}, aux.Destroys(Card.IsFaceup, 0, LOCATION_MZONE)))
end
