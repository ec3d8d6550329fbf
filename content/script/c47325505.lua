-- Dredging the Deep End
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Searches(function(m) return m:IsType(TYPE_NORMAL) and m:IsAttribute(ATTRIBUTE_WATER) end)))
end
