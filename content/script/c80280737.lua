-- Sign Here, Please
local s = GetID()

local PLACES = LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE

function s.isParcel(m, _, p) return m:IsCode(61257789) and m:IsCanBeSpecialSummoned(p, true) end

function s.operation(e, p)
  local parcel = Duel.Select(SELECT_SPECIAL_SUMMON, p, s.isParcel, PLACES, 0, 1, 1, nil, e, p):First()
  if parcel and Duel.SpecialSummon(parcel, p) > 0 then parcel:CompleteProcedure() end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | aux.CategoryOf(PLACES), cost = aux.TributeCost(function(m) return m:IsCode(44508094) end),
    possible = aux.Exists(s.isParcel, PLACES), operation = s.operation,
  })
end
