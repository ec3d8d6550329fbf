-- Dredging Day
local s = GetID()

function s.filter(m) return m:IsRace(RACE_AQUA) and m:IsLevel(2) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({target = aux.Target(s.filter, LOCATION_GRAVE, 0, 1, 2, SELECT_ADD_TO_HAND)}, aux.Recovers(s.filter)))
end
