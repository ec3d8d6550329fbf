-- Pallidrake Glacier, Not Budging
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 8, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    desc = 0, event = EVENT_CHAINING, count = 1, category = CATEGORY_NEGATE,
    condition = aux.IsSpellEffect, possible = aux.AnswersAnEffect, operation = function() Duel.NegateEffect() end,
  })
  c:RegisterEffect(Effect.Quick{
    desc = 1, event = EVENT_ATTACK_DECLARED, cost = aux.DetachCost(1),
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end, operation = function() Duel.NegateAttack() end,
  })
end
