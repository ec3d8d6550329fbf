-- Boggart Who Shows You Round
local s = GetID()

function s.isSmallFiend(m) return m:IsRace(RACE_FIEND) and m:IsLevel(3) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, canMiss = true}, aux.Summons(s.isSmallFiend, LOCATION_HAND | LOCATION_DECK)))
end
