-- Pilgrim with the Map
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.Searches(function(m) return m:IsCode(67972302) end)))
end
