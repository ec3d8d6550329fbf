-- Gloamrig Tin Owl
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_FLIPPED, count = 1, key = 1}, aux.Revives(function(m) return m:IsSetCard(0x9D) end)))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, condition = aux.MovedByEffect,
  }, aux.Banishes(nil, 0, LOCATION_GRAVE, 2)))
end
