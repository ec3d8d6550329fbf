-- Tessel Mender
local s = GetID()

function s.isWorn(m) return m:IsAttackBelow(1600) end
function s.isMended(m) return m:IsRace(RACE_CYBERSE | RACE_MACHINE) and m:IsAttackAbove(1700) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({count = 1, key = 1, cost = aux.TributeCost(s.isWorn)}, aux.Revives(s.isMended)))
end
