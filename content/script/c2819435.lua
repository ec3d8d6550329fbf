-- Specterline Pond
local s, id = GetID()

function s.isTackle(card) return card:IsSetCard(0x251) and card:IsTrap() and not card:IsType(TYPE_CONTINUOUS | TYPE_COUNTER) end
function s.hasNoCatch(_, p) return not Duel.Has(Card.IsCode, p, LOCATION_MZONE, 0, 1, nil, id + 1) end

function s.haul(_, p)
  if #aux.SummonTokens(p, id + 1) > 0 then aux.Search(p, s.isTackle) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Quick({count = 1, condition = s.hasNoCatch, operation = s.haul, also = CATEGORY_SEARCH | CATEGORY_FROM_DECK}, aux.MakesToken(id + 1)))
end
