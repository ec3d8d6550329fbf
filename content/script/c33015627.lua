-- Aeonward Nona, Hour of Owls
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, {
    category = CATEGORY_TO_HAND, possible = aux.Exists(nil, 0, LOCATION_SPELLTRAP),
    operation = function(_, p) Duel.SendToHand(Duel.GetCards(p, 0, LOCATION_SPELLTRAP)) end,
  }, true)
end
