-- Bogleap Messenger
local s = GetID()

function s.initial_effect(c) c:RegisterEffect(Effect.Continuous{code = EFFECT_CAN_ATTACK_DIRECTLY}) end
