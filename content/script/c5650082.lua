-- Rain Stops Play
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, category = CATEGORY_TO_HAND, condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) end,
    operation = function(_, p) Duel.SendToHand(Duel.Find(Card.IsAttackPos, p, 0, LOCATION_MZONE)) end,
  })
end
