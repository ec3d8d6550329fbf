-- Mirror of the Forge
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, category = CATEGORY_DAMAGE,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    target = {
      can = function() return Duel.GetAttacker():IsCanBeEffectTarget() end,
      act = function(e) e:AddTargets(Group.Of(Duel.GetAttacker()), Card.IsFaceup) end,
    },
    operation = function(e, p)
      local attacker = e:GetTargets():First()
      if attacker and Duel.NegateAttack() then Duel.Damage(1 - p, attacker:GetAttack()) end
    end,
  })
end
