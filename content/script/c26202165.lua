-- Boggart Who Leaves a Note
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, count = 1, key = 1, condition = aux.CameFromField,
  }, aux.Searches(function(m) return m:IsMonster() and m:IsAttackBelow(1500) end)))
end
