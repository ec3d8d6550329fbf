-- Dragonet Who Saves a Seat
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1,
  }, aux.Searches(function(m) return m:IsCode(96227613) end)))
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, condition = aux.HasNoMonsters}, aux.SummonsItself()))
end
