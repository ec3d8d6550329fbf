-- Gloamrig Straw Beast
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_FLIPPED, count = 1, key = 1}, aux.Draws(1)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, condition = aux.MovedByEffect}, aux.Draws(1)))
end
