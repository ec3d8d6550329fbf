-- Weepwater Sudden Shower
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    event = EVENT_CHAINING, range = LOCATION_HAND, count = 1, key = 1, condition = aux.AnswersOpponent(),
  }, aux.Then(aux.SummonsItself(), aux.Mills(3))))
  aux.AddWeepwaterFusion(c)
end
