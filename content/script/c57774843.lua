-- Radiantor Dragon of Broad Daylight
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  aux.AddOwnWay(c, function(p) return Duel.Has(aux.IsRadiantorMonster, p, LOCATION_GRAVE, 0, 4) end)
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DESTROY, cost = aux.PayLife(1500), possible = aux.Exists(nil, LOCATION_ONFIELD, LOCATION_ONFIELD),
    operation = function(_, p) Duel.Destroy(Duel.GetCards(p, LOCATION_ONFIELD, LOCATION_ONFIELD):Without(c)) end,
  })
  aux.AddRadiantorToll(c)
end
