-- Tombwarden behind the Slab
local s = GetID()

function s.isJunior(m) return m:IsSetCard(0x273) and m:IsMonster() and m:IsLevelBelow(4) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_FLIPPED, damageStep = true}, aux.Summons(s.isJunior, LOCATION_DECK)))
end
