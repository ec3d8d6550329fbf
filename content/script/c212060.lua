-- Hollow Vigil Candle-Counter
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_BANISH | CATEGORY_FROM_GRAVE,
    cost = aux.BanishCost(nil, LOCATION_GRAVE), target = aux.Target(nil, 0, LOCATION_GRAVE, 1, 1, SELECT_BANISH),
    operation = function(e) Duel.Banish(e:GetTargets()) end,
  })
end
