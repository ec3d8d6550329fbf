-- Boundspirit of the Rain Butt
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, from = aux.FromOpponent})
end
