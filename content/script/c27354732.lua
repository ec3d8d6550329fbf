-- Rosinwood Hound Who Hates Singing
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    count = 1, condition = aux.AnswersOpponent(aux.IsMonsterEffect),
  }, aux.CountersAndDestroys()))
end
