-- The Puddle in Front of the Inn
local s = GetID()

function s.isFrog(m) return m:IsRace(RACE_AQUA) and m:IsLevelBelow(2) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = s.isFrog, value = 1200})
end
