-- Aeonward Last, Hour before Bread
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, {category = CATEGORY_DRAW, operation = function(_, p) Duel.Draw(p, 1) end})
end
