-- Too Small to Argue With
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, targetRange = {LOCATION_MZONE, 0}, filter = function(m) return m:IsFaceup() and m:IsLevelBelow(2) end,
  })
end
