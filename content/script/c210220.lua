-- Ink Runs in the Rain
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY,
    cost = aux.TributeCost(function(m) return m:IsSetCard(0x19D) end), target = aux.Target(nil, LOCATION_ONFIELD, LOCATION_ONFIELD, 1, 1, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
