-- Breath on the Glass
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.Revives(function(m) return m:IsMonster() and m:IsLevelBelow(3) end)))
end
