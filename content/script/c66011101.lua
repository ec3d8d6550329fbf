-- Reckoner of the Night Watch
local s, id = GetID()

function s.operation(_, p)
  local choice = aux.SelectEffect(p, {Duel.CountCards(p, LOCATION_DECK) >= 2, aux.Stringid(id, 0)}, {true, aux.Stringid(id, 1)},
    {Duel.Has(Card.IsFaceup, p, LOCATION_MZONE), aux.Stringid(id, 2)})
  if choice == 1 then
    if Duel.Draw(p, 2) > 0 then Duel.Discard(Duel.Select(SELECT_DISCARD, p, nil, LOCATION_HAND, 0)) end
  elseif choice == 2 then
    Duel.Recover(p, 2000)
  else
    local m = Duel.Select(aux.Stringid(id, 2), p, Card.IsFaceup, LOCATION_MZONE, 0):First()
    aux.Change(m, EFFECT_ADD_ATTACK, m:GetAttack())
  end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{desc = 3, count = 1, key = 1, category = CATEGORY_DRAW, cost = aux.DetachCost(2), operation = s.operation})
end
