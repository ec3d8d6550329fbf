-- Poacher behind the Wall
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DAMAGE, cost = aux.DetachCost(1),
    operation = function(_, p) Duel.Damage(1 - p, 800) end,
  })
end
