-- Falcryne Signet
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, category = CATEGORY_TO_HAND | CATEGORY_FROM_GRAVE, condition = aux.WasSummonedBy(REASON_SYNCHRO),
    target = aux.Target(function(card) return card:IsSetCard(0x19D) and card:IsAbleToHand() end, LOCATION_GRAVE, 0, 1, 1, SELECT_ADD_TO_HAND),
    operation = function(e) Duel.SendToHand(e:GetTargets()) end,
  })
end
