-- Knocking at Every Door
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Searches(function(m) return m:IsRace(RACE_WARRIOR) and m:IsLevelBelow(4) end)))
end
