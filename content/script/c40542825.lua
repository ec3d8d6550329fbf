-- Boundspirit of the Night-Light
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 400, condition = function() return Duel.GetTurnPlayer() ~= c:GetControler() end})
end
