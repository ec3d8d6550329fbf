-- A Breath, and It Is Dark
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    cost = aux.BanishCost(function(m) return m:IsFaceup() and m:IsSetCard(0x1DD) end, LOCATION_MZONE),
    operation = function(_, p)
      if not Duel.NegateAttack() then return end
      Duel.RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = {0, LOCATION_MZONE}, reset = RESET_PHASE + PHASE_END}, p)
    end,
  })
end
