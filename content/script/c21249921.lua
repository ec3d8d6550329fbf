-- Pikewing Captain, Airborne at Last
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  aux.AddTakeUpPike(c, {event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO)})
end
