-- Hollow Vigil Bailiff
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 6, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_TO_GRAVE, cost = aux.DetachCost(2), possible = aux.Exists(nil, LOCATION_ONFIELD, LOCATION_ONFIELD),
    operation = function(_, p) Duel.SendToGrave(Duel.GetCards(p, LOCATION_ONFIELD, LOCATION_ONFIELD):Without(c)) end,
  })
end
