-- Kite-Flyer's Spool
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = TEXT_ALWAYS_ASK, count = 1, key = 1}, aux.MakesToken(72291079)))
end
