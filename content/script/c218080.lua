-- Ask Any Goose
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    operation = function(_, p)
      local attribute = Duel.AnnounceAttribute(p, (ATTRIBUTE_DIVINE << 1) - 1)
      Duel.RegisterEffect(Effect.Continuous{
        code = EFFECT_CANNOT_ATTACK, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, filter = function(m) return m:IsAttribute(attribute) end,
        reset = RESET_PHASE + PHASE_END,
      }, p)
    end,
  })
end
