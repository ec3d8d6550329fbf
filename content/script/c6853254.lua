-- It Was Only Hibernating
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Revives(function(m) return m:IsRace(RACE_DRAGON) end)))
end
