-- Veyrn Curlew
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_DESTROYED}, aux.Summons(function(m) return aux.IsVeyrn(m) and m:IsLevelBelow(2) end, LOCATION_DECK)))
end
