-- Bad Light for Reading
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{cost = aux.PayLife(1000), category = CATEGORY_NEGATE})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_NEGATED, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = Card.IsFaceup})
end
