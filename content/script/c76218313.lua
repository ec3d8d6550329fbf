-- Whelp on the Weathervane
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, range = LOCATION_SZONE, targetRange = EQUIPPED, from = aux.FromOpponent})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE, range = LOCATION_SZONE, targetRange = EQUIPPED})
end
