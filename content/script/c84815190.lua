-- Dame of the Gorse Hunt
local s = GetID()

function s.retire(e, p)
  if e:IsRelated(e:GetHandler()) and Duel.SendToDeck(e:GetHandler()) > 0 then Duel.SpecialSummon(e:GetTargets(), p) end
end

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1}, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Quick({desc = 1, condition = aux.AnswersOpponent(), cost = aux.OnceOnField()}, aux.CountersAndDestroys()))
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, desc = 2, condition = aux.AnyPhase(PHASE_STANDBY), operation = s.retire,
  }, aux.Revives(function(m) return m:GetLevel() > 0 and m:IsLevelBelow(9) end)))
end
