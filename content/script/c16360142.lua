-- Calcurion Remainder
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, canMiss = true, target = aux.Target(Card.IsCanTurnSet, 0, LOCATION_MZONE, 1, 1, SELECT_POSITION),
    operation = function(e) Duel.ChangePosition(e:GetTargets(), POS_FACEDOWN_DEFENSE) end,
  })
end
