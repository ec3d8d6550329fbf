-- Onion That Came Up Again
local s = GetID()

local isUsed = {}

s.oncePerDuel = {can = function(_, p) return not isUsed[p] end, act = function(_, p) isUsed[p] = true end}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, cost = aux.Both(s.oncePerDuel, aux.MillCost(1))}, aux.SummonsItself()))
end
