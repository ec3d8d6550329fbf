-- Taking Off the Dust Sheet
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Searches(function(m) return m:IsMonster() and m:IsType(TYPE_RITUAL) and m:IsLevelBelow(7) end)))
end
