-- Hollowrift Ditchworm
local s, id = GetID()

function s.isSent(card) return aux.IsScorchveil(card) or card:IsMonster() and card:IsSetCard(0x188) and not card:IsCode(id) end

function s.initial_effect(c)
  aux.AddHollowriftEntry(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2}, aux.SendsFromDeck(s.isSent)))
end
