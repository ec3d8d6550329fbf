-- Five o'Clock Luggage, Humming
local s = GetID()

function s.initial_effect(c)
  local price = aux.DiscardCost(function(m) return m:IsMonster() and m:IsLevel(4, 5) end)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, condition = function(e, p) return Duel.HasRoomFor(c, p) and price.can(e, p) end, cost = price.act,
  })
end
