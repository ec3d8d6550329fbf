-- Girl Who Stamps on the Clay
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  aux.AddLinkProcedure(c, nil, 2, 2, aux.OneHasAttribute(ATTRIBUTE_EARTH))
  aux.AddKinSearch(c, ATTRIBUTE_EARTH)
end
