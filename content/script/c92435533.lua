-- Aeonward Last, Hour before Bread
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, CATEGORY_DRAW, function(_, p) Duel.Draw(p, 1) end)
end
