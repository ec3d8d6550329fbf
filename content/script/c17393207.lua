-- Tombwarden Guide
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, cost = aux.DiscardSelf}, aux.Searches(function(card) return card:IsCode(47355498) end)))
end
