-- Glowworm That Won't Be Put Out
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_BANISHED, count = 1, key = 1}, aux.SummonsItself()))
end
