-- Sparrow in the Slipstream
local s = GetID()

function s.initial_effect(c) aux.AddShelter(c, function(m) return m:IsAttribute(ATTRIBUTE_WIND) end) end
