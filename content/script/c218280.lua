-- Too Foggy to Fight
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, operation = function(_, p) aux.Forbid(1 - p, EFFECT_CANNOT_ENTER_BATTLE_PHASE, nil, {RESET_PHASE + PHASE_END, 2}) end,
  })
end
