-- Keeper of the Toll Book
local s = GetID()

function s.isTaxed(c) return c:IsSpell() and c:IsLocation(LOCATION_HAND) and not c:IsType(TYPE_QUICK_PLAY) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ACTIVATE, targetRange = {0, 1}, filter = s.isTaxed})
end
