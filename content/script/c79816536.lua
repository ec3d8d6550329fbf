-- A Hammer and a Handful of Nails
local s, id = GetID()

function s.filter(m) return m:IsSetCard(0x1D6) and m:IsType(TYPE_PENDULUM) and m:IsLevelBelow(4) end

local search = aux.Searches(s.filter)

function s.canPlace(e, p)
  return Duel.CountCards(p, LOCATION_PZONE) == 0 and aux.HasFreeScale(e, p) and Duel.Has(s.filter, p, LOCATION_DECK)
end

function s.operation(e, p)
  if not s.canPlace(e, p) or search.possible(e, p) and not Duel.SelectYesNo(p, aux.Stringid(id, 0)) then return search.operation(e, p) end
  Duel.PlaceScale(Duel.Select(SELECT_TO_FIELD, p, s.filter, LOCATION_DECK, 0):First())
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1, possible = aux.OR(search.possible, s.canPlace), operation = s.operation}, search))
end
