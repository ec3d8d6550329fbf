-- Bog Oak Cello
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 3, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DAMAGE, cost = aux.DetachCost(1), possible = aux.Exists(nil, LOCATION_HAND, LOCATION_HAND),
    operation = function(_, p) Duel.Damage(1 - p, 200 * Duel.CountCards(p, LOCATION_HAND, LOCATION_HAND)) end,
  })
end
