-- Ferroserp Tail Lamp
local s = GetID()

function s.operation(_, p)
  Duel.NegateAttack()
  Duel.Draw(p, 1)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    event = EVENT_ATTACK_DECLARED, draws = 1, cost = aux.BanishSelf, operation = s.operation,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
  }, aux.Draws(1)))
end
