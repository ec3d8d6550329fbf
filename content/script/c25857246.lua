-- Mirrorite in a Horse Trough
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, condition = aux.AND(aux.OwnPhase(PHASE_BATTLE), function() return c:HasAttacked() end),
  }, aux.Draws(1)))
end
