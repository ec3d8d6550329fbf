-- Embercrest Lookout
local s = GetID()

function s.isMate(m) return aux.IsEmbercrestMonster(m) and m:IsAttribute(ATTRIBUTE_FIRE) end

function s.initial_effect(c)
  local price = aux.SendCost(function(m) return m:IsType(TYPE_XYZ) end, LOCATION_EXTRA)
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, count = 1, key = 1, cost = price})
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 2}, aux.Searches(s.isMate)))
end
