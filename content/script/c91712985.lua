-- Aeonward Skirl, Hour of Gates
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, {
    category = CATEGORY_TO_DECK, possible = aux.Exists(nil, 0, LOCATION_ONFIELD),
    operation = function(_, p) Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, nil, 0, LOCATION_ONFIELD)) end,
  })
end
