-- Early Riser of the Watch
local s = GetID()

function s.initial_effect(c)
  aux.AddOwnWay(c, function(p) return Duel.CountCards(p, LOCATION_MZONE) == 0 end)
end
