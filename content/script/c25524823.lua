-- Tombwarden Dean
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.Destroys(nil, 0, LOCATION_MZONE)))
end
