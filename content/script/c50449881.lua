-- Scarecrow Who Owns the Field
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 5, 2)
  c:EnableReviveLimit()
  aux.AddGuard(c)
  c:RegisterEffect(Effect.Ignition{count = 1, cost = aux.DetachCost(1), operation = function(_, p) Duel.Recover(p, 1000) end})
end
