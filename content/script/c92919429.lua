-- Cherub Who Gives the Note
local s = GetID()

local DECKS = LOCATION_DECK | LOCATION_EXTRA

function s.isSinger(m) return aux.IsFairy(m) and m:GetLevel() > 0 end

function s.sing(e, p)
  local sent = aux.SendFromDeck(p, s.isSinger, DECKS)
  if sent and e:IsRelated(e:GetHandler()) then aux.Change(e:GetHandler(), EFFECT_ADD_LEVEL, sent:GetLevel()) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1, operation = s.sing,
  }, aux.SendsFromDeck(s.isSinger, DECKS)))
end
