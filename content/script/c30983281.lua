-- Traction Engine, Between Jobs
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, condition = aux.WasSummonedBy(REASON_SYNCHRO),
  }, aux.Revives(function(m) return m:IsTuner() and m:IsLevelBelow(2) end)))
  c:RegisterEffect(Effect.Quick({
    desc = 1, cost = aux.TributeSelf, condition = aux.AND(aux.AnswersOpponent(aux.IsMonsterEffect), function(_, p) return Duel.GetTurnPlayer() ~= p end),
  }, aux.CountersAndDestroys()))
end
