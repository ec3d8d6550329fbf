-- Auralith Ring
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1, possible = aux.TRUE}, aux.Searches(aux.IsAuralithMonster)))
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, 0}, filter = aux.IsAuralith, value = 200})
end
