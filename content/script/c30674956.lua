-- Girl Who Whistles Up the Wind
local s = GetID()

function s.initial_effect(c)
  aux.AddCaller(c, ATTRIBUTE_WIND)
end
