-- Gustmonk Who Takes the Chimney
local s = GetID()

function s.initial_effect(c)
  aux.AddGustmonk(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CAN_ATTACK_DIRECTLY})
end
