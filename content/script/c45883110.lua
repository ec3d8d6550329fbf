-- Murkcrown Nurse
local s, id = GetID()

function s.isKin(m) return aux.IsKorvathMonster(m) and not m:IsCode(id) end
function s.leftExtraDeck(m) return m:IsPreviousLocation(LOCATION_EXTRA) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1,
  }, aux.SendsFromDeck(aux.OR(aux.IsKorvathMonster, aux.IsScorchveil))))
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_SPECIAL_SUMMONED, EVENT_SENT_TO_GRAVE}, filter = s.leftExtraDeck, range = LOCATION_MZONE, desc = 1, count = 1, key = 2,
  }, aux.Revives(s.isKin)))
end
