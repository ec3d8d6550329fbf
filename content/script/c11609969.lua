-- Ledgerwick Office Boy
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}}, aux.Searches(function(card) return card:IsSetCard(0xAE) end)))
end
