-- Hollow Vigil, the Hour That Stayed
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 6, 2, nil, nil, 5)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, range = LOCATION_MZONE, count = 1, category = CATEGORY_NEGATE,
    cost = aux.Both(aux.DetachCost(1), {
      can = aux.Exists(nil, LOCATION_REMOVED),
      act = function(_, p) Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, nil, LOCATION_REMOVED, 0)) end,
    }),
    possible = aux.AnswersAnEffect, operation = function() Duel.NegateEffect() end,
  })
end
