-- Hexwork Situation Vacant
local s = GetID()

function s.initial_effect(c)
  aux.AddHexworkSpell(c, aux.Searches(function(m) return m:IsSetCard(0x128) and m:IsMonster() end))
end
