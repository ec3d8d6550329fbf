-- Clock Jack in Gilt
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcCodeFun(c, 86120751, function(m) return m:IsAttribute(ATTRIBUTE_LIGHT) end, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, condition = aux.AnswersOpponent(), cost = aux.DiscardCost()}, aux.CountersAndDestroys()))
end
