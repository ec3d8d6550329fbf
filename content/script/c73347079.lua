-- Dovecote Fantail
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsRace(RACE_WIND_BEAST) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.Searches(aux.IsDovecote)))
end
