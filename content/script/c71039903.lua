-- Pearlcairn Egg, Long Overdue
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({desc = 0, range = LOCATION_GRAVE, count = 1, key = 1, cost = aux.BanishSelf}, aux.Recovers(aux.IsGrownPallidrake)))
  c:RegisterEffect(Effect.Trigger({
    desc = 1, event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, count = 1, key = 2, condition = aux.EndsTurnOfArrival,
  }, aux.Summons(aux.IsGrownPallidrake, LOCATION_DECK)))
end
