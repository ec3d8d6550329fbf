-- Nurse Who Tucks Everybody In
local s = GetID()

function s.comeBack(e, p)
  if not aux.SummonSelf()(e, p) then return end
  Duel.ChangePosition(Duel.Select(SELECT_POSITION, p, Card.IsCanTurnSet, 0, LOCATION_MZONE), POS_FACEDOWN_DEFENSE)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, canMiss = true, target = aux.Target(Card.IsCanTurnSet, 0, LOCATION_MZONE, 1, 1, SELECT_POSITION),
    operation = function(e) Duel.ChangePosition(e:GetTargets(), POS_FACEDOWN_DEFENSE) end,
  })
  c:RegisterEffect(Effect.Quick({range = LOCATION_GRAVE, desc = 1, cost = aux.BanishCost(nil, LOCATION_GRAVE, 6), operation = s.comeBack}, aux.SummonsItself()))
end
