-- Hedge-Priest of No Parish
local s = GetID()

function s.initial_effect(c)
  local fee = aux.SendCost(function(card, _, p) return not card:IsToken() and Duel.HasRoomFor(c, p, card) end, LOCATION_HAND | LOCATION_ONFIELD)
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, count = 1, key = 1, condition = fee.can, cost = fee.act})
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 2,
  }, aux.SetsFromDeck(function(card) return card:IsCode(16240772, 80845034) end)))
end
