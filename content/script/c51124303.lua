-- Mirrorite Rite of the Facing Glasses
local s = GetID()

function s.isMirrorite(m) return m:IsSetCard(0x244) and m:IsMonster() end

function s.initial_effect(c)
  aux.AddSummonSpell(c, {kind = REASON_RITUAL, monster = s.isMirrorite, own = LOCATION_EXTRA, exact = true, most = 1})
end
