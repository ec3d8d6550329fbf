-- Aeonward Loam, Hour of Roots
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, {
    category = CATEGORY_TO_GRAVE, possible = aux.Exists(nil, 0, LOCATION_HAND),
    operation = function(_, p) Duel.SendToGrave(Duel.PickAtRandom(p, Duel.GetCards(p, 0, LOCATION_HAND), 1)) end,
  })
end
