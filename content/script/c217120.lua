-- The Lodger, by Day
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_EXTRA_ATTACKS, value = 1})
end
