-- Paper Mill Gone Aloft
local s, id = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 7, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_SPECIAL_SUMMON, cost = aux.DetachCost(1), possible = aux.CanSummonTokens(id + 1, 2),
    operation = function(_, p) aux.SummonTokens(p, id + 1, 2) end,
  })
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, cost = aux.TributeCost(Card.IsToken)}, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
end
