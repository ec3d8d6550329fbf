-- Ninth in the Eightsome
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DAMAGE,
    operation = function(_, p) Duel.Damage(1 - p, 200 * Duel.CountCards(p, LOCATION_MZONE, LOCATION_MZONE)) end,
  })
end
