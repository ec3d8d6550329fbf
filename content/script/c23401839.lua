-- Pedlar of Looking-Glasses
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.Searches(function(m) return m:IsMonster() and m:IsType(TYPE_RITUAL) end)))
end
