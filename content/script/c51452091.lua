-- By Order, No Snares
local s, id = GetID()

function s.isSnare(card) return card:IsTrap() and not card:IsOriginalCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{category = CATEGORY_NEGATE})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_NEGATED, targetRange = {LOCATION_SPELLTRAP, LOCATION_SPELLTRAP}, filter = s.isSnare})
end
