-- Aerolance Backdraught
local s = GetID()

function s.initial_effect(c)
  aux.AddAerolanceStrike(c, Card.IsFaceup, LOCATION_MZONE, LOCATION_SPELLTRAP)
end
