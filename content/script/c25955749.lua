-- Aerolance Chaff
local s = GetID()

function s.initial_effect(c)
  aux.AddAerolanceStrike(c, Card.IsFacedown, LOCATION_SZONE, LOCATION_MZONE)
end
