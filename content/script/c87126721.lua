-- Toad Counting Risers
local s = GetID()

function s.initial_effect(c)
  aux.AddVisitorCount(c, LOCATION_GRAVE | LOCATION_REMOVED)
end
