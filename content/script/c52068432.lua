-- Mirrorite in Black Ice
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_RITUAL), category = CATEGORY_BANISH,
    possible = aux.Exists(aux.AND(Card.IsFaceup, Card.IsAbleToRemove), 0, LOCATION_MZONE),
    operation = function(_, p) Duel.Banish(Duel.Find(Card.IsFaceup, p, 0, LOCATION_MZONE):Highest(Card.GetAttack)) end,
  })
end
