-- Where Did the Afternoon Go
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, category = CATEGORY_TO_HAND,
    condition = function(e, p) return Duel.GetAttacker():IsControler(1 - p) and aux.ControlsChronofilch(e, p) end,
    operation = function() Duel.SendToHand(Duel.GetAttacker()) end,
  })
end
