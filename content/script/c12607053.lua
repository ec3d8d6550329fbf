-- Sit Closer to the Wall
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    operation = function(_, p)
      aux.Forbid(p, EFFECT_NO_BATTLE_DAMAGE)
      Duel.RegisterEffect(Effect.Continuous{
        code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE, targetRange = {LOCATION_MZONE, 0}, reset = RESET_PHASE + PHASE_END,
      }, p)
    end,
  })
end
