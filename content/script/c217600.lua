-- Chimney-Sweep's Orchestra
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, canMiss = true, category = CATEGORY_DESTROY, condition = aux.WasSummonedBy(REASON_SYNCHRO),
    target = aux.Target(nil, LOCATION_SPELLTRAP, LOCATION_SPELLTRAP, 1, 1, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
