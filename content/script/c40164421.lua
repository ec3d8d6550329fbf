-- Radiantor Baker
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 300, targetRange = {LOCATION_MZONE, 0}, filter = aux.IsRadiantorMonster})
  aux.AddRadiantorToll(c)
  c:EnableUnsummonable()
  aux.AddRadiantorRiser(c)
end
