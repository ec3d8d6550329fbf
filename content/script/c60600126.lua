-- The Baker's Thirteenth
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_DRAW,
    operation = function(_, p) Duel.Draw(p, Duel.CountCards(p, LOCATION_GRAVE) == 13 and 3 or 1) end,
  })
end
