-- Horseshoe over the Door
local s = GetID()

function s.initial_effect(c)
  aux.AddWard(c, Card.IsTrap)
end
