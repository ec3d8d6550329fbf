-- Auralith of the Quellith Falls
local s = GetID()

function s.initial_effect(c)
  aux.AddQuellithSearch(c, aux.AND(aux.IsAuralith, aux.NOT(Card.IsMonster)))
end
