-- Gorge Postman
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, canMiss = true}, aux.Searches(function(card) return card:IsCode(80280737) end)))
end
