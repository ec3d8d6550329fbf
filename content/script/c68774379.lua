-- Ferroserp Boiler, Spitting
local s = GetID()

function s.initial_effect(c)
  aux.AddTributeWay(c, LOCATION_HAND, function(m) return m:IsRace(RACE_MACHINE) and m:IsLevelBelow(5) end)
  c:RegisterEffect(Effect.Ignition{count = 1, category = CATEGORY_DAMAGE, operation = function(_, p) Duel.Damage(1 - p, 500) end})
end
