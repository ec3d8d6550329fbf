-- Aeonward Scald, Hour of Kettles
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, {category = CATEGORY_DAMAGE, operation = function(_, p) Duel.Damage(1 - p, 1000) end})
end
