-- Japeling Change of Programme
local s = GetID()

function s.isJapeling(m) return m:IsMonster() and m:IsSetCard(0x8D) end

-- While nobody may add cards from the deck, the hand would be gone for good.
function s.canRedeal(_, p)
  local hand = Duel.GetCards(p, 0, LOCATION_HAND)
  return #hand > 0 and Duel.Suppose(hand, LOCATION_DECK, Card.IsAbleToHand, hand:First())
end

function s.redeal(e, p)
  if not s.canRedeal(e, p) then return end
  local count = Duel.SendToDeck(Duel.GetCards(p, 0, LOCATION_HAND), SEQ_DECKSHUFFLE)
  Duel.ShuffleDeck(1 - p)
  Duel.SendToHand(Duel.GetTopCards(1 - p, count))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{desc = 1, category = CATEGORY_TO_DECK | CATEGORY_FROM_DECK, possible = s.canRedeal, operation = s.redeal})
  c:RegisterEffect(Effect.Quick({range = LOCATION_GRAVE, cost = aux.BanishSelf}, aux.Revives(s.isJapeling)))
end
