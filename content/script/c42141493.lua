-- Owlet Counting Visitors
local s = GetID()

function s.initial_effect(c)
  aux.AddVisitorCount(c, LOCATION_DECK | LOCATION_EXTRA)
end
