-- Hollowrift Sinkhole Wyrm
local s = GetID()

function s.initial_effect(c)
  aux.AddHollowriftEntry(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, condition = aux.CameFromField,
  }, aux.Destroys(nil, 0, LOCATION_MZONE)))
end
