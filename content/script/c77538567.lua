-- Bridge Closed, With Apologies
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    condition = aux.AND(aux.AnswersOpponent(), aux.IsCardActivation),
    operation = function(_, p) if aux.NegateAndDestroy() then Duel.Recover(1 - p, 1500) end end,
  }, aux.CountersAndDestroys()))
end
