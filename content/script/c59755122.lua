-- Pikewing Hatchling, Pointed
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_SZONE}, aux.SummonsItself()))
end
