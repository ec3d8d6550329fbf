-- Japeling Change of Programme
local s = GetID()

function s.isJapeling(m) return m:IsMonster() and m:IsSetCard(0x8D) end

function s.redeal(_, p)
  local count = Duel.SendToDeck(Duel.GetCards(p, 0, LOCATION_HAND), SEQ_DECKSHUFFLE)
  Duel.ShuffleDeck(1 - p)
  if count > 0 then Duel.SendToHand(Duel.GetTopCards(1 - p, count)) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{category = CATEGORY_TO_DECK | CATEGORY_FROM_DECK, possible = aux.Exists(nil, 0, LOCATION_HAND), operation = s.redeal})
  c:RegisterEffect(Effect.Quick({range = LOCATION_GRAVE, cost = aux.BanishSelf}, aux.Revives(s.isJapeling)))
end
