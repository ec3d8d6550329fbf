-- Dame of the Gorse Hunt
local s = GetID()

-- It can come to the zone that she leaves.
function s.isGuest(m, e)
  return m:GetLevel() > 0 and m:IsLevelBelow(9) and Duel.Suppose(e:GetHandler(), LOCATION_EXTRA, Card.IsCanBeSpecialSummoned, m)
end

function s.retire(e, p)
  if e:IsRelated(e:GetHandler()) and Duel.SendToDeck(e:GetHandler()) > 0 then Duel.SpecialSummon(e:GetTargets(), p) end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1}, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Quick({desc = 1, condition = aux.AnswersOpponent(), cost = aux.OnceOnField()}, aux.CountersAndDestroys()))
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, desc = 2, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, condition = aux.AnyPhase(PHASE_STANDBY),
    target = aux.Target(s.isGuest, LOCATION_GRAVE, 0, 1, 1, SELECT_SPECIAL_SUMMON), operation = s.retire,
  })
end
