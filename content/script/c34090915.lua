-- Scorchveil Cellar Hatch
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1}, aux.Revives(function(m) return m:IsSetCard(0x188) end)))
end
