-- Hexwork Rush Order
local s = GetID()

function s.initial_effect(c)
  aux.AddHexworkSpell(c, aux.Summons(function(m) return m:IsSetCard(0x128) end, LOCATION_HAND))
end
