-- Master Chandler
local s = GetID()

function s.isBook(card) return card:IsCode(98567237) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, cost = aux.DiscardSelf}, aux.Searches(s.isBook)))
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = aux.ShuffleBackCost(aux.IsLightFiend, LOCATION_GRAVE),
  }, aux.SummonsItself()))
end
