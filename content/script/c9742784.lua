-- Rocket in a Milk Churn
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, count = 1, key = 1, cost = aux.SendCost(nil, LOCATION_HAND),
  }, aux.SummonsItselfUntilBanished()))
end
