-- Cinderling with an Empty Sack
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, draws = 1, category = CATEGORY_DRAW,
    condition = function(_, p) return Duel.CountCards(p, LOCATION_HAND) == 0 end,
    operation = function(_, p) Duel.Draw(p, 1) end,
  })
end
