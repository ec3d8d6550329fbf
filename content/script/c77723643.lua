-- Gloamrig Wicker Dragon
local s = GetID()

function s.initial_effect(c)
  aux.AddGloamrigFlip(c, aux.ReturnsToHand(nil, 0, LOCATION_ONFIELD), aux.Destroys(nil, 0, LOCATION_SPELLTRAP))
end
