-- Mangle with Ideas
local s = GetID()

function s.isMachine(m) return m:IsRace(RACE_MACHINE) end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, s.isMachine, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.Searches(function(m) return s.isMachine(m) and m:IsLevelBelow(4) end)))
end
