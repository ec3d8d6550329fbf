-- Lass Who Brings the Match
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, count = 1, key = 1, condition = aux.OwnPhase(PHASE_STANDBY),
  }, aux.Summons(function(m) return m:IsMonster() and m:IsLevelBelow(4) end, LOCATION_HAND)))
end
