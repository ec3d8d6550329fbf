-- Cricket Counting Callers
local s = GetID()

function s.initial_effect(c)
  aux.AddVisitorCount(c, LOCATION_HAND)
end
