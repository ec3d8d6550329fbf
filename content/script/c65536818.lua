-- Quellith Ice-Harper
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO)}, aux.Searches(aux.IsQuellith)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_DESTROYED, desc = 2, damageStep = true}, aux.Summons(aux.IsQuellith, LOCATION_DECK)))
end
