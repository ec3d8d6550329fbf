-- That Which Walks in the Thunder
local s = GetID()

function s.initial_effect(c)
  aux.AddDivineSummon(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = {0, LOCATION_MZONE}, value = -1000})
end
