-- Two-Handed Bellows
local s = GetID()

local canRevive = aux.CanSummon()

-- At least one of the two has to be fit for a summon. Where two others could be chosen, it is asked for first.
function s.choosePair(isTarget)
  local function find(p) return Duel.Find(aux.AND(isTarget, Card.IsCanBeEffectTarget), p, LOCATION_GRAVE) end
  return {
    can = function(_, p)
      local all = find(p)
      return #all >= 2 and all:Any(canRevive)
    end,
    act = function(e, p)
      local all = find(p)
      local able = all:Filter(canRevive)
      local first = #all - #able > 1 and Duel.SelectFrom(p, able, 1, 1, SELECT_TARGET) or Group.Of()
      local missing = 2 - #first
      e:AddTargets(first:Add(Duel.SelectFrom(p, all:Without(first), missing, missing, SELECT_TARGET)))
    end,
  }
end

function s.revive(e, p)
  local pair = e:GetTargets()
  local revived = Duel.SelectFrom(p, pair:Filter(canRevive), 1, 1, SELECT_SPECIAL_SUMMON):First()
  if revived and Duel.SpecialSummon(revived, p) > 0 then Duel.Attach(revived, pair:Without(revived)) end
end

function s.initial_effect(c)
  aux.AddXyzProcedureLevelFree(c, function(m) return m:IsLevel(4) or m:IsRank(4) end, nil, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, condition = Duel.HasBattleAhead, cost = aux.DetachCost(1),
    operation = function(e) if e:IsRelated(c) then aux.Change(c, EFFECT_EXTRA_ATTACKS, 1) end end,
  })
  local function isOtherXyz(m) return m ~= c and m:IsType(TYPE_XYZ) end
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    target = s.choosePair(isOtherXyz), operation = s.revive,
  })
end
