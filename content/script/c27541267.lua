-- Pricked Finger
local s = GetID()

local THORN = 0x11D4

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, category = CATEGORY_DAMAGE, condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    operation = function(_, p)
      if not Duel.NegateAttack() then return end
      Duel.GetAttacker():AddCounter(THORN, 2)
      Duel.Damage(1 - p, 300 * Duel.GetCards(p, LOCATION_ONFIELD, LOCATION_ONFIELD):Sum(Card.GetCounter, THORN))
    end,
  })
end
