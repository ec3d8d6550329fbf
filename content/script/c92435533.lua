-- Aeonward Last, Hour before Bread
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, aux.Draws(1))
end
