-- Five o'Clock Child, Half Fare
local s = GetID()

function s.initial_effect(c) c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_LEVEL, value = 5}) end
