-- Signal at Danger
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({condition = aux.AND(aux.IsCardActivation, aux.AnswersOpponent(Card.IsTrap))}, aux.CountersAndDestroys()))
end
