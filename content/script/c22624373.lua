-- Radiantor Milkmaid
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE})
  aux.AddRadiantorToll(c)
  c:EnableUnsummonable()
  aux.AddRadiantorRiser(c)
end
