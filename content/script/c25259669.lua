-- Carter Who Gives a Lift
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_NORMAL_SUMMONED, canMiss = true,
  }, aux.Summons(function(m) return m:IsMonster() and m:IsLevelBelow(4) end, LOCATION_HAND)))
end
