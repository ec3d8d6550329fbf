-- Two-Handed Bellows
local s = GetID()

function s.revive(e, p)
  local pair = e:GetTargets()
  local revived = Duel.SelectFrom(p, pair:Filter(aux.CanSummon()), 1, 1, SELECT_SPECIAL_SUMMON):First()
  if revived and Duel.SpecialSummon(revived, p) > 0 then Duel.Attach(revived, pair:Without(revived)) end
end

function s.initial_effect(c)
  aux.AddXyzProcedureLevelFree(c, function(m) return m:IsLevel(4) or m:IsRank(4) end, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, cost = aux.DetachCost(1), operation = function(e) if e:IsRelated(c) then aux.Change(c, EFFECT_EXTRA_ATTACKS, 1) end end,
  })
  local function isOtherXyz(m) return m ~= c and m:IsType(TYPE_XYZ) end
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    possible = aux.Exists(aux.CanSummon(isOtherXyz), LOCATION_GRAVE), target = aux.Target(isOtherXyz, LOCATION_GRAVE, 0, 2, 2), operation = s.revive,
  })
end
