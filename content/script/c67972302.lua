-- Pilgrim with the Sandwiches
local s, id = GetID()

function s.isPilgrim(m) return m:IsCode(16889337, id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_HAND, count = 1, key = 1}, aux.Then(aux.SummonsItself(), aux.SendsFromDeck(s.isPilgrim))))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, condition = aux.OwnPhase(PHASE_STANDBY), cost = aux.BanishSelf,
  }, aux.Recovers(function(m) return m ~= c and s.isPilgrim(m) end)))
end
