-- Thing That Hums in the Sump
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsAttribute(ATTRIBUTE_WATER) end, 2)
  c:EnableReviveLimit()
end
