-- Old Man of the Moss
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 4, 5)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({
    condition = aux.AnswersOpponent(aux.IsCardActivation), cost = aux.SendCost(nil, LOCATION_HAND),
  }, aux.CountersAndDestroys()))
end
