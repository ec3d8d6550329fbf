-- Usher with a Long Hook
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1}, aux.ReturnsToHand(nil, 0, LOCATION_MZONE)))
end
