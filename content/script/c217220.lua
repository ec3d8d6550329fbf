-- Chalkfolk Dragon with Five Legs
local s = GetID()

function s.initial_effect(c)
  local hasWall = aux.AddChalkfolk(c)
  local price = aux.TributeCost(function(m, _, p) return Duel.HasRoomFor(c, p, m) end)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, condition = function(e, p) return hasWall(c) and price.can(e, p) end, cost = price.act,
  })
end
