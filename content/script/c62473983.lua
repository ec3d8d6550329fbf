-- Tombwarden Treasurer
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.Draws(1)))
end
