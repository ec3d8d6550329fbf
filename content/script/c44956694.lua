-- Tessel Sorter
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, count = 1, key = 1}, aux.Recovers(function(m) return m:IsLevelAbove(1) and m:IsLevelBelow(5) end)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_DESTROYED, desc = 1, count = 1, key = 2}, aux.Summons(aux.IsTesselPiece, LOCATION_DECK)))
end
