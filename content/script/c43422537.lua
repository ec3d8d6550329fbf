-- Two at a Time through the Gate
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    operation = function(_, p)
      Duel.RegisterEffect(Effect.Continuous{code = EFFECT_EXTRA_NORMAL_SUMMONS, targetRange = {1, 0}, value = 1, reset = RESET_PHASE + PHASE_END}, p)
    end,
  })
end
