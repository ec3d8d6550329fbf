-- Prismlet Pike, Rainbow-Backed
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsAttribute(ATTRIBUTE_WATER) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({condition = aux.AnswersOpponent(), cost = aux.DetachCost(2)}, aux.CountersAndDestroys()))
end
