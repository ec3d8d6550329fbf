-- All Aboard Who Can Hold On
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, 0}, filter = function(m) return m:IsType(TYPE_XYZ) end,
    value = function(m) return 200 * m:GetOverlayCount() end,
  })
end
