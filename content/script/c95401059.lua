-- Auralith Precentor
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_PENDULUM)}, aux.Searches(aux.IsAuralithMonster)))
end
