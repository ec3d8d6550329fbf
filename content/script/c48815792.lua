-- Girl Who Blows on the Embers
local s = GetID()

function s.initial_effect(c)
  aux.AddCaller(c, ATTRIBUTE_FIRE)
end
