-- Girl Who Blows on the Embers
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  aux.AddLinkProcedure(c, nil, 2, 2, aux.OneHasAttribute(ATTRIBUTE_FIRE))
  aux.AddKinSearch(c, ATTRIBUTE_FIRE)
  aux.AddCallerEffect(c, ATTRIBUTE_FIRE)
end
