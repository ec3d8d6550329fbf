-- Auralith Echo
local s = GetID()

function s.initial_effect(c)
  aux.AddAuralithEntrance(c, aux.Searches(aux.IsAuralithMonster, LOCATION_GRAVE))
end
