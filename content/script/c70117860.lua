-- Galewisp Sleet Chime
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND,
    condition = aux.Exists(function(m) return m:IsFaceup() and m:IsAttribute(ATTRIBUTE_WIND) end, LOCATION_MZONE, 0, 2),
  }, aux.SummonsItself()))
end
