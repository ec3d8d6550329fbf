-- Specterline Landing Net
local s = GetID()

function s.initial_effect(c)
  aux.AddSpecterlineTrap(c, aux.Negates(nil, 0, LOCATION_MZONE))
end
