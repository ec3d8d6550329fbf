-- Curtains Drawn Early
local s, id = GetID()

function s.affords(p, draws) return Duel.Has(Card.IsAbleToRemove, p, LOCATION_EXTRA, 0, 3 * draws) and Duel.CountCards(p, LOCATION_DECK) >= draws end

function s.pay(e, p)
  e:SetLabel(aux.SelectEffect(p, {true, aux.Stringid(id, 0)}, {s.affords(p, 2), aux.Stringid(id, 1)}))
  Duel.Banish(Duel.PickAtRandom(p, Duel.GetCards(p, LOCATION_EXTRA, 0), 3 * e:GetLabel()), POS_FACEDOWN)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    desc = 2, count = 1, key = 1, category = CATEGORY_DRAW,
    cost = {can = function(_, p) return s.affords(p, 1) end, act = s.pay},
    operation = function(e, p) Duel.Draw(p, e:GetLabel()) end,
  })
end
