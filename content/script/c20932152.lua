-- Five o'Clock Luggage, Humming
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, cost = aux.DiscardCost(function(m) return m:IsMonster() and m:IsLevel(4, 5) end)})
end
