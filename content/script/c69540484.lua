-- Veilthorn Gap in the Hedge
local s = GetID()

function s.filter(m) return aux.IsFaceupVeilthorn(m) and not m:IsType(TYPE_XYZ) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_MAY_SKIP_TRIBUTES, targetRange = {LOCATION_HAND, 0}, ask = ASK_OPTION, filter = function(m) return m:IsLevel(7) end,
  })
  c:RegisterEffect(Effect.Ignition({desc = 1, count = 1, key = 1}, aux.Summons(s.filter, LOCATION_GRAVE | LOCATION_REMOVED)))
end
