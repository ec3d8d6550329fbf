-- Korvath in Lamplight
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 68468459, function(m) return m:IsAttribute(ATTRIBUTE_DARK) end, 1)
  c:EnableReviveLimit()
  aux.AddSecondFusion(c, {own = LOCATION_MZONE | LOCATION_GRAVE | LOCATION_REMOVED, to = LOCATION_DECK}, aux.DiscardCost())
end
