-- Boy Who Counts the Seconds
local s = GetID()

function s.isCounted(m) return m:IsMonster() and aux.IsVoltwyrm(m) and m:IsAbleToRemove() end

function s.count(_, p)
  Duel.Banish(Duel.Select(SELECT_BANISH, p, s.isCounted, LOCATION_DECK, 0))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_BANISH | CATEGORY_FROM_DECK, cost = aux.BanishCost(aux.IsThunder, LOCATION_HAND),
    possible = aux.Exists(s.isCounted, LOCATION_DECK), operation = s.count,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, condition = aux.CameFromField,
  }, aux.ReturnsToHand(aux.AND(Card.IsFaceup, Card.IsMonster), LOCATION_REMOVED, 0)))
end
