-- Chandler's Daughter
local s = GetID()

function s.isLastOrders(card) return card:IsCode(99989863) end
function s.isErrand(card) return card:IsCode(60764609, 99989863) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1}, aux.SendsFromDeck(s.isErrand)))
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = aux.BanishSelf}, aux.SendsFromDeck(s.isLastOrders)))
end
