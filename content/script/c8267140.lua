-- Toll of the North Wind
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY,
    cost = aux.PayLife(1000), target = aux.Target(nil, LOCATION_SPELLTRAP, LOCATION_SPELLTRAP, 1, 1, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
