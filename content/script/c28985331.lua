-- Knight Who Digs Ahead
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1,
  }, aux.SendsFromDeck(function(m) return m:IsMonster() and m:IsAttribute(ATTRIBUTE_DARK) end)))
end
