-- Ring Bearer, Still Waiting
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, cost = aux.TributeSelf}, aux.Summons(aux.IsThornvowMonster, LOCATION_HAND)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_DISCARDED, must = true, desc = 1, count = 1, key = 2}, aux.Draws(1)))
end
