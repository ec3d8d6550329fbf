-- Rocket in a Milk Churn
local s = GetID()

function s.operation(e, p)
  if aux.SummonSelf()(e, p) then aux.Change(e:GetHandler(), EFFECT_LEAVES_FIELD_TO, LOCATION_REMOVED, RESET_LEAVE) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, count = 1, key = 1, cost = aux.SendCost(nil, LOCATION_HAND), operation = s.operation,
  }, aux.SummonsItself()))
end
