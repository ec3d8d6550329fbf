-- Aunt Who Slams the Door
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, function(m) return m:IsType(TYPE_SYNCHRO) end, function(m) return m:IsType(TYPE_XYZ) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE}, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
end
