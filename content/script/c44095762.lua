-- The Dogs Knew First
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, category = CATEGORY_DESTROY,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    operation = function() if Duel.NegateAttack() then Duel.Destroy(Duel.GetAttacker()) end end,
  })
end
