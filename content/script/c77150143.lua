-- Beastclock Pony
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.Searches(aux.IsBeastclock)))
end
