-- Gargantar of the Drowned Fell
local s = GetID()

function s.initial_effect(c)
  aux.AddGargantar(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, must = true, condition = aux.OwnPhase(PHASE_STANDBY),
    operation = function(_, p) Duel.Recover(p, 500) end,
  })
end
