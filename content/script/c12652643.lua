-- Postman with Too Many Doors
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_EXTRA_ATTACKS, value = 2})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK_DIRECTLY, filter = Card.HasAttacked})
end
