-- Cherub Who Gives the Note
local s = GetID()

local DECKS = LOCATION_DECK | LOCATION_EXTRA

function s.sing(e, p)
  local sent = aux.SendFromDeck(p, aux.IsFairy, DECKS)
  if sent and e:IsRelated(e:GetHandler()) then aux.Change(e:GetHandler(), EFFECT_ADD_LEVEL, sent:GetLevel()) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1, operation = s.sing,
  }, aux.SendsFromDeck(aux.IsFairy, DECKS)))
end
