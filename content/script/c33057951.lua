-- Only Resting in the Mud
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Revives(function(m) return m:IsRace(RACE_AQUA) end)))
end
