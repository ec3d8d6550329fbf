-- Hollow Vigil Sexton
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, canMiss = true, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK,
    condition = function(_, p) return Duel.CountCards(p, LOCATION_DECK) >= 3 end,
    operation = function(_, p) aux.Mill(p, 3) end,
  })
end
