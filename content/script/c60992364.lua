-- Armsheart Quartermaster
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 5, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.Searches(aux.IsArmsheart)))
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, cost = aux.DetachCost(1)}, aux.Destroys(nil, 0, LOCATION_SPELLTRAP)))
end
