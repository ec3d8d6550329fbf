-- Draught Dragon, Under the Door
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({
    count = 1, condition = aux.AnswersOpponent(function() return aux.IsMonsterEffect() and Duel.GetChainLevel() >= 5 end),
  }, aux.CountersAndDestroys()))
end
