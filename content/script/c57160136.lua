-- Solve for the Unknown
local s = GetID()

local PLACES = LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE

function s.isCalcurion(m) return m:IsSetCard(0x1D1) end

function s.possible(_, p)
  local tributes = Duel.Find(Card.IsReleasable, p, LOCATION_MZONE)
  return Duel.Has(function(m) return s.isCalcurion(m) and m:IsCanBeSpecialSummoned(p, false, tributes) end, p, PLACES)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK | CATEGORY_FROM_GRAVE,
    cost = aux.TributeCost(),
    possible = s.possible, operation = function(_, p) aux.SummonFrom(p, s.isCalcurion, PLACES) end,
  })
end
