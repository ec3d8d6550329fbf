-- Refolded along Old Lines
local s = GetID()

local PLACES = LOCATION_HAND | LOCATION_GRAVE

function s.isNext(m, old, p) return m:IsRace(RACE_DRAGON) and not aux.HaveSameName(m, old) and m:IsCanBeSpecialSummoned(p, false, old) end

function s.isFolded(m, _, p) return m:IsFaceup() and m:IsRace(RACE_DRAGON) and m:IsAbleToGraveAsCost() and Duel.Has(s.isNext, p, PLACES, 0, 1, nil, m, p) end

function s.initial_effect(c)
  local old
  local function fold(e, p)
    old = Duel.Select(SELECT_TO_GRAVE, p, s.isFolded, LOCATION_MZONE, 0, 1, 1, nil, e, p):First()
    Duel.SendToGrave(old)
  end
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, cost = {can = aux.Exists(s.isFolded, LOCATION_MZONE), act = fold},
    operation = function(_, p) aux.SummonFrom(p, function(m) return m:IsRace(RACE_DRAGON) and not aux.HaveSameName(m, old) end, PLACES) end,
  })
end
