-- Briar Dragon by Moonlight
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1}, aux.ReturnsToHand(nil, 0, LOCATION_MZONE)))
end
