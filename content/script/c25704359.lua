-- Three Knocks on the Lintel
local s = GetID()

function s.isSpirit(m) return m:IsSetCard(0x271) and m:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Summons(s.isSpirit, LOCATION_DECK)))
end
