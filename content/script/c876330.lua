-- Pikewing Yearling, Too Long to Carry
local s = GetID()

function s.initial_effect(c)
  aux.AddTributeWay(c, LOCATION_HAND, function(m) return m:IsSetCard(0x256) and m:IsLevelBelow(4) end)
  aux.AddTakeUpPike(c, {event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}})
end
