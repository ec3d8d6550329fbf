-- Bogleap with a Suitcase
local s = GetID()

function s.isMother(m) return m:IsCode(46239604) end

-- All copies are alike, so there is no prompt.
s.discardMother = {
  can = aux.Exists(s.isMother, LOCATION_HAND),
  act = function(_, p) Duel.Discard(Duel.Find(s.isMother, p, LOCATION_HAND):First()) end,
}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, cost = aux.DiscardCost(Card.IsMonster)})
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIP_SUMMONED, EVENT_SPECIAL_SUMMONED}, desc = TEXT_ALWAYS_ASK, canMiss = true, count = 1, key = 1,
  }, aux.SendsFromDeck(aux.IsBogleap)))
  c:RegisterEffect(Effect.Ignition({count = 1, key = 2, cost = s.discardMother}, aux.Searches(aux.IsBogleap)))
end
