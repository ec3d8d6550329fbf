-- Radiantor Marshal of the Dawn
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, function(m) return m:IsSynchroAttribute(ATTRIBUTE_LIGHT) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.PayLife(1000)}, aux.Banishes(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger{event = EVENT_DESTROYED, desc = 1, operation = function(_, p) Duel.Recover(p, 1500) end})
end
