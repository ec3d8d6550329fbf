-- Mouse That Knows the Trap
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:GetLevel() > 0 and m:IsLevelBelow(4) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({
    count = 1, key = 1, cost = aux.TributeSelf, condition = aux.AnswersOpponent(aux.AND(Card.IsTrap, aux.IsCardActivation)),
  }, aux.CountersAndDestroys()))
end
