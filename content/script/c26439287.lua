-- Ferroserp Wagon, Unpainted
local s = GetID()

function s.isMachine(m) return m:IsFaceup() and m:IsRace(RACE_MACHINE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 600, condition = aux.Exists(s.isMachine, LOCATION_MZONE)})
end
