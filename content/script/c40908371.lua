-- Pallidrake Matron of the Cairns
local s = GetID()

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, from = aux.FromOpponent})
  c:RegisterEffect(Effect.Trigger({event = EVENT_PHASE_BEGINS, condition = aux.OwnPhase(PHASE_STANDBY)}, aux.Revives(aux.IsGrownPallidrake)))
end
