-- Calcurion Clerk
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_NORMAL_SUMMONED, canMiss = true,
  }, aux.Summons(function(m) return m:IsSetCard(0x1D1) or m:IsRace(RACE_CYBERSE) end, LOCATION_HAND)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_BANISHED, desc = 1, count = 1, key = 1}, aux.SummonsItself()))
end
