-- Hollow Vigil Candle-Counter
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.BanishCost(nil, LOCATION_GRAVE)}, aux.Banishes(nil, 0, LOCATION_GRAVE)))
end
