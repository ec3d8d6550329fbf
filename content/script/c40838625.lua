-- Sleet in Their Faces
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    operation = function(_, p)
      Duel.ChangePosition(Duel.Find(aux.AND(Card.IsAttackPos, Card.IsCanTurnSet), p, 0, LOCATION_MZONE), POS_FACEDOWN_DEFENSE)
    end,
  })
end
