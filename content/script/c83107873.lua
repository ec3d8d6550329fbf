-- Voltwyrm Steeple-Percher
local s, id = GetID()

function s.isRevived(m) return aux.IsVoltwyrm(m) and m:IsFaceup() and not m:IsCode(id) end

function s.exchange(_, p)
  local hand = Duel.GetCards(p, LOCATION_HAND)
  if #hand > 0 then Duel.Draw(p, Duel.SendToDeck(Duel.SelectFrom(p, hand, 1, #hand, SELECT_TO_DECK), SEQ_DECKSHUFFLE)) end
end

function s.initial_effect(c)
  aux.AddVoltwyrm(c, Effect.Ignition, aux.Summons(s.isRevived, LOCATION_GRAVE | LOCATION_REMOVED), {
    category = CATEGORY_TO_DECK | CATEGORY_DRAW, possible = aux.Exists(nil, LOCATION_HAND), operation = s.exchange,
  })
end
