-- Auralith Discord
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    condition = aux.AnswersOpponent(), cost = aux.BanishCost(aux.AND(Card.IsFaceup, aux.IsAuralith), LOCATION_EXTRA),
  }, aux.CountersAndDestroys()))
end
