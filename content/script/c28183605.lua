-- Pikewing Sergeant
local s = GetID()

function s.initial_effect(c)
  aux.AddTakeUpPike(c, {event = EVENT_NORMAL_SUMMONED, canMiss = true})
end
