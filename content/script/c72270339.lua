-- Hedge-Priest of No Parish
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1, cost = aux.SendCost(aux.NOT(Card.IsToken), LOCATION_HAND | LOCATION_ONFIELD),
  })
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 2,
  }, aux.SetsFromDeck(function(card) return card:IsCode(16240772, 80845034) end)))
end
