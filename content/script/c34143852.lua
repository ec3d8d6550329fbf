-- Armsheart Grindstone Boy
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 200, range = LOCATION_GRAVE, targetRange = {LOCATION_MZONE, 0}, filter = aux.IsFaceupXyz})
end
