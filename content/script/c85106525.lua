-- Armful of Dry Gorse
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Searches(function(m) return m:IsRace(RACE_PYRO) and m:IsLevelBelow(4) end)))
end
