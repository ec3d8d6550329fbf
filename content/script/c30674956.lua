-- Girl Who Whistles Up the Wind
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  aux.AddLinkProcedure(c, nil, 2, 2, aux.OneHasAttribute(ATTRIBUTE_WIND))
  aux.AddKinSearch(c, ATTRIBUTE_WIND)
  aux.AddCallerEffect(c, ATTRIBUTE_WIND)
end
