-- Hexwork Forewoman
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({count = 1, key = 1, cost = aux.HexworkCost}, aux.Destroys(Card.IsFaceup, 0, LOCATION_ONFIELD)))
end
