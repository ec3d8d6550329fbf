-- Gloamrig Wicker Dragon
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_FLIPPED, count = 1, key = 1}, aux.ReturnsToHand(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, condition = aux.MovedByEffect,
  }, aux.Destroys(nil, 0, LOCATION_SZONE)))
end
