-- Morvast Hermit
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsSetCard(0x12C) and not m:IsType(TYPE_LINK) end, 1, 1)
  c:EnableReviveLimit()
end
