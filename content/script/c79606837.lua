-- Crier with a Cracked Bell
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({condition = aux.AnswersOpponent(), cost = aux.TributeSelf}, aux.CountersAndDestroys()))
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1}, aux.Searches(function(card) return card:IsType(TYPE_RITUAL) end)))
end
