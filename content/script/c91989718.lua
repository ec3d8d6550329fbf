-- Level Crossing, Unattended
local s = GetID()

function s.isAttacked(_, p) return Duel.GetAttacker():IsControler(1 - p) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = EVENT_ATTACK_DECLARED, category = CATEGORY_DESTROY, condition = aux.AND(s.isAttacked, aux.ControlsRace(RACE_MACHINE)),
    operation = function() Duel.Destroy(Duel.GetAttacker()) end,
  })
end
