-- Cinderling in a Warming Pan
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_FLIPPED, must = true, category = CATEGORY_DAMAGE,
    operation = function(_, p) Duel.Damage(1 - p, 500 * Duel.CountCards(p, LOCATION_MZONE)) end,
  })
end
