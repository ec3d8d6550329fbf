-- Thornwick Pruner
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DESTROY, cost = aux.TributeCost(Card.IsToken), target = aux.Target(nil, 0, LOCATION_ONFIELD, 1, 1, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
