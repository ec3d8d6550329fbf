-- Cinderling Coal-Carrier
local s = GetID()

function s.isNormalTrap(card) return card:IsTrap() and not card:IsType(TYPE_CONTINUOUS | TYPE_COUNTER) end

local set = aux.SetsFromDeck(s.isNormalTrap)

function s.operation(e, p)
  if set.operation(e, p) then Duel.SendToDeck(Duel.Select(SELECT_OPERATE, p, nil, LOCATION_DECK, 0), SEQ_DECKTOP) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = TEXT_ALWAYS_ASK, count = 1, key = 1, operation = s.operation}, set))
end
