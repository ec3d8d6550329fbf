-- Auralith Descant
local s = GetID()

function s.initial_effect(c)
  aux.AddAuralithEntrance(c, aux.Destroys(Card.IsFaceup, 0, LOCATION_ONFIELD))
end
