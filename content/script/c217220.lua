-- Chalkfolk Dragon with Five Legs
local s = GetID()

function s.initial_effect(c)
  c:EnableReviveLimit()
  local hasWall = aux.AddChalkfolk(c)
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, condition = function() return hasWall(c) end, cost = aux.TributeCost()})
end
