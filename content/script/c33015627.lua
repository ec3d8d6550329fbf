-- Aeonward Nona, Hour of Owls
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, CATEGORY_TO_HAND, function(_, p) Duel.SendToHand(Duel.GetCards(p, 0, LOCATION_SPELLTRAP)) end, true)
end
