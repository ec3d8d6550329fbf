-- Boots Full of Water
local s = GetID()

function s.initial_effect(c) c:RegisterEffect(Effect.Activation({damageStep = true, times = TIMING_ATTACK}, aux.TakesAttack(RESET_LEAVE))) end
