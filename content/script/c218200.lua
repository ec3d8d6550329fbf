-- Book Read from the Back
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_REVERSES_DECKS, targetRange = {1, 1}})
end
