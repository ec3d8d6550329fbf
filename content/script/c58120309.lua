-- Heckler in the Back Row
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    condition = aux.AnswersOpponent(aux.IsCardActivation), cost = aux.PayLife(1000),
  }, aux.CountersAndDestroys()))
end
