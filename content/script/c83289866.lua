-- Hexwork Ragbag
local s = GetID()

function s.initial_effect(c)
  aux.AddHexworkFixture(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 200, targetRange = {LOCATION_MZONE, 0}, filter = aux.IsFaceupHexwork})
end
