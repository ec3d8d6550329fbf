-- Morvast Hill Fog
local s = GetID()

function s.initial_effect(c)
  aux.AddMorvast(c, aux.ReturnsToHand(nil, 0, LOCATION_ONFIELD))
end
