-- Falcryne Signet
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, condition = aux.WasSummonedBy(REASON_SYNCHRO),
  }, aux.Recovers(function(card) return card:IsSetCard(0x19D) end)))
end
