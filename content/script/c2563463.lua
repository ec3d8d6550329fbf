-- Valorn Heron Rider
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.AND(aux.InMainPhase, aux.OR(aux.HasNoMonsters, aux.HasWayfarer)),
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Quick({
    desc = 1, count = 1, key = 2, condition = aux.AND(aux.AnswersOpponent(), aux.HasWayfarer),
    cost = {can = function() return c:IsAbleToDeck() end, act = function() Duel.SendToDeck(c, SEQ_DECKSHUFFLE) end},
  }, aux.CountersAndDestroys()))
end
