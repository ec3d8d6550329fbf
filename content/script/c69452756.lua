-- Washed Out by Morning
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({cost = aux.PayLife(1000)}, aux.Banishes(Card.IsFaceup, 0, LOCATION_SPELLTRAP)))
end
