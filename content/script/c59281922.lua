-- Ferroserp Wagon, First Class
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_FLIPPED}, canMiss = true}, aux.Searches(function(card) return card:IsCode(24094653) end)))
end
