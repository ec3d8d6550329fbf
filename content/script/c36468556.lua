-- Everyone Pays for the Fire
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DAMAGE,
    possible = aux.Exists(nil, LOCATION_MZONE, LOCATION_MZONE),
    operation = function(_, p) Duel.Damage(1 - p, 300 * Duel.CountCards(p, LOCATION_MZONE, LOCATION_MZONE)) end,
  })
end
