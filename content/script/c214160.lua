-- Tidebell Old Tom, Nine Fathoms Down
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, range = LOCATION_MZONE, count = 1, category = CATEGORY_NEGATE,
    condition = function(_, p) return Duel.GetChainPlayer() ~= p end,
    cost = aux.ReturnCost(function(card) return card:IsFaceup() and card:IsSetCard(0x1D3) and card:IsAbleToHand() end, LOCATION_ONFIELD),
    possible = aux.AnswersAnEffect, operation = function() Duel.NegateEffect() end,
  })
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_LEFT_FIELD, must = true, category = CATEGORY_TO_HAND,
    condition = function() return c:GetReasonPlayer() ~= c:GetPreviousControler() end,
    operation = function(_, p) Duel.SendToHand(Duel.GetCards(p, LOCATION_MZONE, LOCATION_MZONE)) end,
  })
end
