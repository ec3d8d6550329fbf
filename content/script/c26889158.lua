-- Cinderkin Doe
local s, id = GetID()

function s.isKin(card) return card:IsSetCard(0x204) and not card:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, range = LOCATION_HAND, count = 1, key = 1,
    filter = function(m, _, p) return m:IsMonster() and s.isKin(m) and m:IsControler(p) end,
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, desc = 1, count = 1, key = 2}, aux.SendsFromDeck(s.isKin)))
end
