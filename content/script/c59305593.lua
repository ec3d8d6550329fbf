-- Who Moved the Ladder?
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_SEARCH, targetRange = {1, 1}})
end
