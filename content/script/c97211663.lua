-- Mirrorite Rite of the Mended Pane
local s = GetID()

function s.isMirrorite(m) return m:IsSetCard(0x244) and m:IsMonster() end

function s.initial_effect(c)
  aux.AddSummonSpell(c, {kind = REASON_RITUAL, monster = s.isMirrorite, from = LOCATION_HAND | LOCATION_GRAVE})
end
