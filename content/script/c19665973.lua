-- Cinderling, Awake after All
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    event = EVENT_ATTACK_DECLARED, range = LOCATION_HAND, category = CATEGORY_SPECIAL_SUMMON,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) and Duel.GetAttackTarget() == nil end, possible = aux.CanSummonSelf,
    operation = function(e, p)
      if not aux.SummonSelf()(e, p) then return end
      Duel.NegateAttack()
      Duel.RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = {0, LOCATION_MZONE}, reset = RESET_PHASE + PHASE_END}, p)
    end,
  })
end
