-- Vorrane Objection
local s, id = GetID()

function s.isOnField() return aux.IsMonsterEffect() and Duel.GetChainLocation() == LOCATION_MZONE end

function s.isBylaw(card) return card:IsSetCard(0x2B3) and card:IsTrap() and not card:IsCode(id) end

function s.operation(_, p)
  if Duel.NegateEffect() and Duel.Has(Card.IsTrap, p, LOCATION_GRAVE) then aux.Search(p, s.isBylaw) end
end

function s.mournsNobody(_, p) return not Duel.Has(Card.IsMonster, p, LOCATION_GRAVE) end

function s.isBarred(m) return m:IsLocation(LOCATION_HAND | LOCATION_GRAVE) end

function s.initial_effect(c)
  aux.AddBylaw(c, {
    event = EVENT_CHAINING, category = CATEGORY_NEGATE | CATEGORY_SEARCH | CATEGORY_FROM_DECK, condition = aux.AnswersOpponent(s.isOnField), operation = s.operation,
  }, s.mournsNobody, s.isBarred, 1)
end
