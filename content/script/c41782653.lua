-- Murkmaw Matron
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_ACTIVATE, targetRange = {0, 1}, filter = Card.IsTrap,
    condition = function() return Duel.GetPhase() > PHASE_MAIN1 and Duel.GetPhase() < PHASE_MAIN2 end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, count = 1, key = 1, condition = aux.MovedByEffect,
  }, aux.Searches(function(card) return card:IsSpell() and card:IsSetCard(0x24B) end)))
end
