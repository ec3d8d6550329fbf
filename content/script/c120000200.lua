-- Somebody Moved the Finish
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    operation = function() Duel.NegateAttack() end,
  })
end
