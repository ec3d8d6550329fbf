-- Parson Who Objects
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsRace(RACE_FIEND) end, 6, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, condition = aux.AnswersOpponent(), cost = aux.DetachCost(1)}, aux.CountersAndDestroys()))
end
