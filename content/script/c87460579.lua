-- Critic in the Front Row
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, condition = aux.AnswersOpponent()}, aux.Counters()))
end
