-- Auralith of the Quellith Spring
local s = GetID()

function s.initial_effect(c)
  aux.AddQuellithSearch(c, aux.IsAuralith)
end
