-- Ford in Spate
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, category = CATEGORY_TO_DECK,
    condition = function(_, p) return Duel.GetAttacker():IsControler(1 - p) and not Duel.GetAttackTarget() end,
    operation = function(_, p) Duel.SendToDeck(Duel.Find(Card.IsAttackPos, p, 0, LOCATION_MZONE), SEQ_DECKSHUFFLE) end,
  })
end
