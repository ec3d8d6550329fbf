-- Pawning the Best Spoons
local s, id = GetID()

function s.affords(p, count) return Duel.Has(Card.IsAbleToRemove, p, LOCATION_EXTRA, 0, count) and Duel.Has(Card.IsAbleToHand, p, LOCATION_DECK, 0, count) end

function s.pay(e, p)
  e:SetLabel(3 * aux.SelectEffect(p, {true, aux.Stringid(id, 0)}, {s.affords(p, 6), aux.Stringid(id, 1)}))
  aux.BanishFaceDownCost(LOCATION_EXTRA, e:GetLabel()).act(e, p)
end

function s.operation(e, p)
  local shown = Duel.GetTopCards(p, e:GetLabel())
  Duel.RevealTop(p, #shown)
  Duel.SendToHand(Duel.SelectFrom(p, shown, 1, 1, SELECT_ADD_TO_HAND))
  Duel.ShuffleDeck(p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    desc = 2, count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    cost = {can = function(_, p) return s.affords(p, 3) end, act = s.pay},
    operation = s.operation,
  })
end
