-- Dirgewright Chapel of Rest
local s = GetID()

-- The monsters look for this card themselves: see aux.AddDirge.

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, count = 1, key = 1, cost = aux.SendCost(nil, LOCATION_HAND)}, aux.RecoversItself()))
end
