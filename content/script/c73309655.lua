-- Girl Who Sings down the Well
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  aux.AddLinkProcedure(c, nil, 2, 2, aux.OneHasAttribute(ATTRIBUTE_WATER))
  aux.AddKinSearch(c, ATTRIBUTE_WATER)
end
