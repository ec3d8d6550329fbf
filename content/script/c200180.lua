-- Kilnmother Oressa
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DESTROY,
    target = aux.Target(nil, 0, LOCATION_MZONE, 1, 1, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
