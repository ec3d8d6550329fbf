-- Auralith Wyrm in the Whistle-Hole
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_HAND, count = 1, key = 1, condition = function() return c:IsLocation(LOCATION_HAND) and not c:IsReason(REASON_DRAW) end,
  }, aux.SummonsItself()))
end
