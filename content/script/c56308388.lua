-- Chronofilch Lookout
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, condition = aux.ControlsChronofilch}, aux.SummonsItself()))
end
