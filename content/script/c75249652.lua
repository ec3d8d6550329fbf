-- Split the Bill
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, category = CATEGORY_DAMAGE, condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    operation = function(_, p)
      aux.Forbid(p, EFFECT_NO_BATTLE_DAMAGE)
      Duel.Damage(1 - p, Duel.GetAttacker():GetAttack() // 2)
    end,
  })
end
