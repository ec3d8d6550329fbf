-- Five o'Clock Tea with the Enemy
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 5, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.ReturnsToHand(nil, 0, LOCATION_ONFIELD)))
end
