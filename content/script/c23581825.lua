-- All the Doves at Once
local s = GetID()

function s.isFlock(m, _, p) return aux.IsDovecote(m) and m:IsRank(8) and Duel.CanTakeZone(m, p) end

function s.operation(e, p)
  local keeper = e:GetTargets():First()
  local flock = keeper and Duel.Select(SELECT_SPECIAL_SUMMON, p, s.isFlock, LOCATION_EXTRA, 0, 1, 1, nil, e, p):First()
  if flock and Duel.SpecialSummon(flock, p, POS_FACEUP, REASON_XYZ) > 0 then Duel.Attach(flock, keeper) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, possible = aux.Exists(s.isFlock, LOCATION_EXTRA),
    target = aux.Target(function(m) return m:IsRank(7) end, LOCATION_GRAVE, 0), operation = s.operation,
  })
end
