-- Hexwork Morning Bell
local s = GetID()

function s.initial_effect(c)
  aux.AddHexworkSpell(c, aux.Revives(function(m) return m:IsSetCard(0x128) end))
end
