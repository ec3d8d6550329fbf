-- Aeonward Morta, Hour of Frost
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, {
    category = CATEGORY_TO_HAND, possible = aux.Exists(nil, 0, LOCATION_MZONE),
    operation = function(_, p) Duel.SendToHand(Duel.GetCards(p, 0, LOCATION_MZONE)) end,
  }, true)
end
