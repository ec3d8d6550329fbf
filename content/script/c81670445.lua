-- Meet behind the Clock Tower
local s = GetID()

function s.filter(m) return aux.IsChronofilchMonster(m) and not m:IsType(TYPE_XYZ) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Searches(s.filter, LOCATION_DECK | LOCATION_GRAVE)))
end
