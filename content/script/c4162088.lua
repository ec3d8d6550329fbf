-- Ferroserp Breakdown Crane
local s = GetID()

function s.isMachine(m) return m:IsRace(RACE_MACHINE) end
function s.isStronger(m, e) return m:IsFaceup() and m:GetAttack() > e:GetHandler():GetAttack() end

function s.initial_effect(c)
  aux.AddOwnWay(c, function(p) return Duel.Has(s.isMachine, p, LOCATION_GRAVE, 0, 4) end)
  c:RegisterEffect(Effect.Ignition({count = 1}, aux.Destroys(s.isStronger, 0, LOCATION_MZONE)))
end
