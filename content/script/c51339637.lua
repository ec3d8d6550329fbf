-- Cinderkin Hiss
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    count = 1, key = 1, condition = aux.AND(aux.AnswersOpponent(), aux.Exists(aux.IsCinderkinLink, LOCATION_MZONE)),
  }, aux.CountersAndDestroys()))
end
