-- The Long Barrow
local s = GetID()

function s.isWarden(card) return card:IsSetCard(0x273) end
function s.isTenant(card) return card:IsLocation(LOCATION_GRAVE) and not s.isWarden(card) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  for _, code in ipairs {EFFECT_ADD_ATTACK, EFFECT_ADD_DEFENSE} do
    c:RegisterEffect(Effect.Continuous{code = code, value = 500, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = s.isWarden})
  end
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ACTIVATE, targetRange = {1, 1}, filter = s.isTenant})
end
