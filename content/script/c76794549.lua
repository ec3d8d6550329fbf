-- Latecomer with a Telescope
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(function(m) return m:IsType(TYPE_LINK) end, LOCATION_MZONE),
  }, aux.SummonsItself()))
end
