-- Ferroserp Tail Lamp
local s = GetID()

function s.operation(_, p)
  if Duel.NegateAttack() then Duel.Draw(p, 1) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    event = EVENT_ATTACK_DECLARED, draws = 1, cost = aux.BanishSelf, operation = s.operation,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
  }, aux.Draws(1)))
end
