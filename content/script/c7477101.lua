-- Signal from the Next Hill
local s = GetID()

function s.isTower(m) return m:IsCode(2061963) end
function s.filter(m) return m:IsLevel(4) and m:IsAttribute(ATTRIBUTE_LIGHT) and m:IsRace(RACE_PYRO) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1, condition = aux.Exists(s.isTower, LOCATION_EXTRA)}, aux.Searches(s.filter)))
end
