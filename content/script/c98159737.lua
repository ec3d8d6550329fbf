-- Morvast First Breath
local s, id = GetID()

function s.initial_effect(c)
  aux.AddMorvast(c, aux.Searches(function(m) return aux.IsWyrm(m) and not m:IsCode(id) end, LOCATION_REMOVED))
end
