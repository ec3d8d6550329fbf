-- Magistrate of Small Hours
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, key = 1}, aux.Negates(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, count = 1, key = 1}, aux.Negates(nil, LOCATION_ONFIELD, LOCATION_ONFIELD)))
end
