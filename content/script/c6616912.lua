-- Aeonward Decima, Hour of Embers
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, {
    category = CATEGORY_DAMAGE, possible = aux.Exists(nil, 0, LOCATION_ONFIELD),
    operation = function(_, p) Duel.Damage(1 - p, 500 * Duel.CountCards(p, 0, LOCATION_ONFIELD)) end,
  })
end
