-- Ash in the Draught
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, range = LOCATION_SZONE, must = true, count = 1, category = CATEGORY_DAMAGE,
    condition = aux.TheirPhase(PHASE_STANDBY), possible = aux.Exists(nil, 0, LOCATION_HAND),
    operation = function(_, p) Duel.Damage(1 - p, 200 * Duel.CountCards(p, 0, LOCATION_HAND)) end,
  })
end
