-- That Which Burns the Mist Away
local s = GetID()

function s.initial_effect(c)
  aux.AddDivineSummon(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, must = true, category = CATEGORY_DAMAGE,
    operation = function(_, p) Duel.Damage(1 - p, 500 * Duel.CountCards(p, 0, LOCATION_ONFIELD)) end,
  })
end
