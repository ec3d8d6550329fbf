-- Calcurion Divisor
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1}, aux.Weakens(function(m) aux.Change(m, EFFECT_ADD_ATTACK, -(m:GetAttack() // 2)) end)))
end
