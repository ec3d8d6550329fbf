-- Clock Jack in Granite
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 86120751, function(m) return m:IsAttribute(ATTRIBUTE_EARTH) end, 1)
  c:EnableReviveLimit()
end
