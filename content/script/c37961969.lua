-- Weepwater Sudden Shower
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    event = EVENT_CHAINING, range = LOCATION_HAND, count = 1, key = 1, condition = aux.AnswersOpponent(), also = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK,
    operation = function(e, p) if aux.SummonSelf()(e, p) then aux.Mill(p, 3) end end,
  }, aux.SummonsItself()))
  aux.AddWeepwaterFusion(c)
end
