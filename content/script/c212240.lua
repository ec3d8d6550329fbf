-- The Stair That Counts Back
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK,
    possible = function() return math.min(Duel.CountCards(0, LOCATION_DECK), Duel.CountCards(1, LOCATION_DECK)) >= 5 end,
    operation = function(_, p) Duel.SendToGrave(Duel.GetTopCards(p, 5):Add(Duel.GetTopCards(1 - p, 5))) end,
  })
end
