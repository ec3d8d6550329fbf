-- Aeonward Morta, Hour of Frost
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, CATEGORY_TO_HAND, function(_, p) Duel.SendToHand(Duel.GetCards(p, 0, LOCATION_MZONE)) end, true)
end
