-- Too Many at the Table
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DAMAGE, possible = aux.Exists(nil, 0, LOCATION_MZONE),
    operation = function(_, p) Duel.Damage(1 - p, 500 * Duel.CountCards(p, 0, LOCATION_MZONE)) end,
  })
end
