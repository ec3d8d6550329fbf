-- Aeonward Decima, Hour of Embers
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, CATEGORY_DAMAGE, function(_, p) Duel.Damage(1 - p, 500 * Duel.CountCards(p, 0, LOCATION_ONFIELD)) end)
end
