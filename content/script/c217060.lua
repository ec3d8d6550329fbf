-- Tinker's Cart
local s = GetID()

function s.initial_effect(c)
  aux.AddUnion(c, function(m) return m:IsRace(RACE_BEAST) end)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = EQUIPPED, value = 600})
end
