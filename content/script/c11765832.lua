-- Brass Eagle, Flown
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsAttribute(ATTRIBUTE_LIGHT) end, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, count = 1, key = 1}, aux.Draws(1)))
end
