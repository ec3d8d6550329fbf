-- Specterline Gaff
local s = GetID()

function s.initial_effect(c)
  aux.AddSpecterlineTrap(c, aux.Destroys(nil, 0, LOCATION_ONFIELD))
end
