-- Quirlish Fair Swap
local s, id = GetID()

function s.isPawn(c) return c:IsSetCard(0x1BF) and c:IsMonster() end
function s.isQueen(m) return m:IsSetCard(0x1BF) and m:IsType(TYPE_LINK) end

function s.operation(_, p)
  if #aux.Search(p, s.isPawn) == 0 or not Duel.Has(s.isQueen, p, LOCATION_MZONE) then return end
  local pieces = Duel.Find(aux.AND(Card.IsAbleToRemove, aux.CanBeReached), p, 0, LOCATION_ONFIELD)
  if #pieces > 0 and Duel.SelectYesNo(p, aux.Stringid(id, 3)) then Duel.Banish(Duel.SelectFrom(p, pieces, 1, 1, SELECT_BANISH)) end
end

function s.initial_effect(c)
  aux.AddQuirlishTrap(c, {
    category = CATEGORY_SEARCH | CATEGORY_FROM_DECK | CATEGORY_BANISH, possible = aux.Searches(s.isPawn).possible, operation = s.operation,
  })
end
