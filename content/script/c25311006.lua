-- Three Ways to Read Smoke
local s, id = GetID()

function s.canDraw(_, p) return Duel.CountCards(p, LOCATION_DECK) >= 2 end
function s.canBorrow(e, p) return aux.HasZone(e, p) and Duel.Has(aux.CanBeReached, p, 0, LOCATION_MZONE) end
function s.canLook(_, p) return Duel.CountCards(p, 0, LOCATION_HAND) > 0 end

function s.operation(e, p)
  local choice = aux.SelectEffect(p, {s.canDraw(e, p), aux.Stringid(id, 0)}, {s.canBorrow(e, p), aux.Stringid(id, 1)}, {s.canLook(e, p), aux.Stringid(id, 2)})
  if choice == 1 then
    Duel.Draw(p, 2)
  elseif choice == 2 then
    aux.Borrow(Duel.Select(SELECT_CONTROL, p, nil, 0, LOCATION_MZONE):First(), p)
  elseif choice == 3 then
    local hand = Duel.GetCards(p, 0, LOCATION_HAND)
    Duel.Reveal(p, hand)
    Duel.SendToDeck(Duel.SelectFrom(p, hand, 1, 1, SELECT_TO_DECK), SEQ_DECKSHUFFLE)
    Duel.ShuffleHand(1 - p)
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    desc = 3, count = 1, key = 1, category = CATEGORY_DRAW, condition = aux.Exists(Card.IsMonster, 0, LOCATION_GRAVE),
    possible = aux.OR(s.canDraw, s.canBorrow, s.canLook), operation = s.operation,
  })
end
