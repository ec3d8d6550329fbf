-- Cloisteria Bell for Matins
local s, id = GetID()

function s.filter(card) return aux.IsCloisteria(card) and not card:IsCode(id) end
function s.isCompanion(m, called) return m:IsFaceupEx() and (aux.IsNamedBy(m, called) or aux.IsNamedBy(called, m)) end

function s.operation(_, p)
  local called = aux.Search(p, s.filter):First()
  if not called or not Duel.Has(s.isCompanion, p, LOCATION_MZONE | LOCATION_GRAVE, 0, 1, nil, called) then return end
  if called:IsLocation(LOCATION_HAND) and called:IsCanBeSpecialSummoned() and Duel.SelectYesNo(p, aux.Stringid(id, 1)) then Duel.SpecialSummon(called, p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    count = 1, key = 1, also = CATEGORY_SPECIAL_SUMMON, cost = aux.PayLife(800), operation = s.operation,
  }, aux.Searches(s.filter)))
end
