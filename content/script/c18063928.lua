-- Armsheart Drummer
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.Summons(function(m) return m:IsLevel(4) end, LOCATION_HAND | LOCATION_GRAVE)))
end
