-- Mazegild Hostess, Who Insists
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, condition = aux.Exists(Card.IsFacedown, LOCATION_ONFIELD)})
  c:RegisterEffect(Effect.Quick({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(aux.OR(aux.IsMazegild, aux.IsNormalTrap), LOCATION_GRAVE),
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Quick({
    event = EVENT_CHAINING, desc = 1, count = 1, key = 2,
    condition = function() return aux.IsCardActivation() and aux.IsNormalTrap(Duel.GetChainCard()) end,
  }, aux.SetsFromDeck(aux.IsNormalTrap)))
end
