-- Tessel Mender
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, cost = aux.TributeCost()}, aux.Revives(function(m) return m:IsRace(RACE_CYBERSE | RACE_MACHINE) end)))
end
