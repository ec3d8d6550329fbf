-- Pallidrake Icicle, Long as a Lane
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 9, 3)
  aux.AddXyzOverlay(c, function(m) return m:IsXyzCode(39030163) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({desc = 0, count = 1, cost = aux.DetachCost(1)}, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger({desc = 1, event = EVENT_DESTROYED, range = LOCATION_GRAVE}, aux.Revives(function(m) return m:IsRank(8) end)))
end
