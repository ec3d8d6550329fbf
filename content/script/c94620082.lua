-- Cinderkin Vixen
local s, id = GetID()

function s.isKin(card) return card:IsSetCard(0x204) end

function s.sneakBack(e, p)
  if aux.SummonSelf()(e, p) and Duel.Has(aux.AND(Card.IsFaceup, aux.CanBeRuined), p, 0, LOCATION_SPELLTRAP) and Duel.SelectYesNo(p, aux.Stringid(id, 3)) then
    Duel.Destroy(Duel.Select(SELECT_DESTROY, p, Card.IsFaceup, 0, LOCATION_SPELLTRAP))
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, count = 1, key = 1}, aux.Excavates(3, s.isKin)))
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 2, cost = aux.DiscardCost(s.isKin), operation = s.sneakBack,
    also = CATEGORY_DESTROY,
  }, aux.SummonsItself()))
end
