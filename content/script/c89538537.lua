-- Spindrel Unpicker
local s = GetID()

function s.isKin(card) return card:IsSetCard(0x103) and card:IsFaceup() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    desc = 0, count = 1, key = 1, cost = aux.ReturnCost(aux.AND(s.isKin, aux.NOT(aux.FilterBoolFunction(Card.IsType, TYPES_EXTRA_DECK))), LOCATION_ONFIELD),
  }, aux.ReturnsToHand(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, condition = aux.CameFromField,
  }, aux.Recovers(aux.AND(s.isKin, Card.IsTrap))))
end
