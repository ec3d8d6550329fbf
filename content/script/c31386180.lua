-- Five o'Clock Tea with the Enemy
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 5, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_TO_HAND, cost = aux.DetachCost(1), target = aux.Target(nil, 0, LOCATION_ONFIELD, 1, 1, SELECT_RETURN_TO_HAND),
    operation = function(e) Duel.SendToHand(e:GetTargets()) end,
  })
end
