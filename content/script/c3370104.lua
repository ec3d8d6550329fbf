-- Ferroserp Shunter
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_FLIPPED}, canMiss = true}, aux.Searches(function(m) return m:IsCode(70095154) end)))
end
