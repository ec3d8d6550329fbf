-- Tessel Turned Up by the Plough
local s = GetID()

function s.isCyberse(m) return m:IsRace(RACE_CYBERSE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({desc = 1}, aux.Revives(s.isCyberse)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_DISCARDED}, aux.SetsItself()))
end
