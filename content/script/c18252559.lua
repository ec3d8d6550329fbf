-- Storage Fee
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DAMAGE, possible = aux.Exists(nil, 0, LOCATION_ONFIELD),
    operation = function(_, p) Duel.Damage(1 - p, 300 * Duel.CountCards(p, 0, LOCATION_ONFIELD)) end,
  })
end
