-- Cloisteria Two by Two
local s = GetID()

function s.follows(m, leader) return aux.IsNamedBy(m, leader) and m:IsCanBeSpecialSummoned() end
function s.leads(m, p) return aux.IsCloisteria(m) and m:IsCanBeSpecialSummoned() and Duel.Has(s.follows, p, LOCATION_DECK, 0, 1, nil, m) end
function s.possible(_, p) return Duel.CountFreeZones(p, LOCATION_MZONE) >= 2 and Duel.Has(s.leads, p, LOCATION_DECK, 0, 1, nil, p) end

function s.operation(e, p)
  if not s.possible(e, p) then return end
  local pair = Duel.Select(SELECT_SPECIAL_SUMMON, p, s.leads, LOCATION_DECK, 0, 1, 1, nil, p)
  Duel.SpecialSummon(pair:Add(Duel.Select(SELECT_SPECIAL_SUMMON, p, s.follows, LOCATION_DECK, 0, 1, 1, nil, pair:First())), p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, cost = aux.PayLife(800), category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, possible = s.possible, operation = s.operation,
  })
end
