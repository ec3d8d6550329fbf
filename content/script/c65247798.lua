-- Gustmonk Doorkeeper
local s = GetID()

function s.initial_effect(c)
  aux.AddGustmonk(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE})
end
