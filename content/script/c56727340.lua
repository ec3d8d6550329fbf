-- Ironronin Spare Legs
local s = GetID()

function s.initial_effect(c)
  aux.AddIronroninSpare(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_SZONE, desc = 1, count = 1, key = 1}, aux.SummonsItself()))
end
