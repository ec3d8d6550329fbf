-- Valorn Well-Wisher
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1, condition = aux.HasWayfarer}, aux.SummonsItself()))
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND | LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = aux.BanishSelf,
  }, aux.Searches(function(card) return card:IsCode(3285551) end, LOCATION_DECK | LOCATION_GRAVE)))
end
