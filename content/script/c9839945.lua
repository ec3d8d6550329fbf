-- Girl Who Trims the Wick
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  aux.AddLinkProcedure(c, nil, 2, 2, aux.OneHasAttribute(ATTRIBUTE_LIGHT))
  aux.AddKinSearch(c, ATTRIBUTE_LIGHT)
end
