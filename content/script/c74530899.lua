-- Aeonward Scald, Hour of Kettles
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, CATEGORY_DAMAGE, function(_, p) Duel.Damage(1 - p, 1000) end)
end
