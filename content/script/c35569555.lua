-- Creedmark Jumble Sale
local s, id = GetID()

function s.isWare(card) return card:IsSetCard(0x145) end

function s.isRitual(card) return s.isWare(card) and card:IsType(TYPE_RITUAL) end

function s.buys(p, filter)
  return Duel.Has(aux.CanSearch(filter), p, LOCATION_DECK) and Duel.SelectYesNo(p, aux.Stringid(id, 0)) and #aux.Search(p, filter) > 0
end

function s.open(_, p)
  if s.buys(p, s.isRitual) and Duel.Has(nil, p, 0, LOCATION_MZONE) then s.buys(p, s.isWare) end
end

function s.clearOut(_, p)
  local own, other = Duel.GetCards(p, LOCATION_EXTRA, 0), Duel.GetCards(p, 0, LOCATION_EXTRA)
  local choice = aux.SelectEffect(p, {#own > 0, aux.Stringid(id, 2)}, {#other > 0, aux.Stringid(id, 3)})
  if not choice then return end
  if choice == 2 then Duel.Reveal(p, other) end
  Duel.SendToGrave(Duel.SelectFrom(p, choice == 1 and own or other, 1, 1, SELECT_TO_GRAVE))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{desc = 4, count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, operation = s.open})
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, category = CATEGORY_TO_GRAVE, condition = aux.Exists(aux.AND(Card.IsFaceup, s.isRitual), LOCATION_MZONE),
    possible = aux.Exists(nil, LOCATION_EXTRA, LOCATION_EXTRA), operation = s.clearOut,
  })
end
