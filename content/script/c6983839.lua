-- Dust Devil on the Drove
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, cost = aux.DetachCost(1)}, aux.Destroys(nil, 0, LOCATION_SPELLTRAP)))
end
