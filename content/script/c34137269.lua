-- Aeonward Loam, Hour of Roots
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, CATEGORY_TO_GRAVE, function(_, p) Duel.SendToGrave(Duel.PickAtRandom(p, Duel.GetCards(p, 0, LOCATION_HAND), 1)) end)
end
