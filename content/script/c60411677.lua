-- Xerunet Colossus, Mostly Ivy
local s = GetID()

-- One prompt for each trap.
function s.pay(_, p)
  local first = Duel.Select(SELECT_TO_DECK, p, Card.IsTrap, LOCATION_GRAVE, 0)
  Duel.SendToDeck(first:Add(Duel.Select(SELECT_TO_DECK, p, Card.IsTrap, LOCATION_GRAVE, 0, 1, 1, first)), SEQ_DECKSHUFFLE)
end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND | LOCATION_GRAVE, count = 1, key = 3, condition = aux.Exists(Card.IsTrap, LOCATION_GRAVE, 0, 2), cost = s.pay,
  })
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf,
  }, aux.Searches(function(m) return m:IsCode(97522863) end)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, desc = 1, count = 1, key = 2}, aux.ReturnsToHand(nil, 0, LOCATION_ONFIELD)))
end
