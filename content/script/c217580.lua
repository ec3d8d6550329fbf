-- The Eleventh Stone, Walking
local s = GetID()

function s.areEleven(e, p)
  return function(chosen) return #chosen == 2 and chosen:Sum(Card.GetLevel) == 11 and e:HasZone(p, chosen) end
end

function s.tributes(p) return Duel.Find(Card.IsReleasable, p, LOCATION_MZONE) end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, makesRoom = true, condition = function(e, p) return aux.CanComplete(s.tributes(p), 2, s.areEleven(e, p)) end,
    cost = function(e, p)
      local chosen = aux.ChooseSet(p, s.tributes(p), 2, s.areEleven(e, p), SELECT_RELEASE, false, 2)
      if not chosen then return false end
      Duel.Release(chosen)
    end,
  })
  c:RegisterEffect(Effect.Ignition{
    count = 1, possible = aux.Exists(Card.IsCanTurnSet, LOCATION_MZONE, LOCATION_MZONE),
    operation = function(_, p) Duel.ChangePosition(Duel.Find(Card.IsCanTurnSet, p, LOCATION_MZONE, LOCATION_MZONE, c), POS_FACEDOWN_DEFENSE) end,
  })
end
