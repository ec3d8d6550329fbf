-- Furnace Titan Brannok [L]
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, value = 100, range = LOCATION_GRAVE, targetRange = {LOCATION_MZONE, 0},
    filter = function(m) return m:IsAttribute(ATTRIBUTE_FIRE) end,
  })
end
