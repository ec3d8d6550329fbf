-- Sleet in Their Faces
local s = GetID()

s.canDuck = aux.AND(Card.IsAttackPos, Card.IsCanTurnSet)

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    possible = aux.Exists(s.canDuck, 0, LOCATION_MZONE),
    operation = function(_, p) Duel.ChangePosition(Duel.Find(s.canDuck, p, 0, LOCATION_MZONE), POS_FACEDOWN_DEFENSE) end,
  })
end
