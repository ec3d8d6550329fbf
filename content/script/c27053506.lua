-- Everything You Own Is Warm
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DAMAGE, possible = aux.Exists(nil, 0, LOCATION_ONFIELD | LOCATION_HAND),
    operation = function(_, p) Duel.Damage(1 - p, 200 * Duel.CountCards(p, 0, LOCATION_ONFIELD | LOCATION_HAND)) end,
  })
end
