-- Drummer Paid in Advance
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, condition = function() return c:IsReason(REASON_SYNCHRO) end,
    operation = function(_, p) Duel.Recover(p, 1000) end,
  })
end
