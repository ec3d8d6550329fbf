-- Salt along the Sill
local s = GetID()

function s.initial_effect(c)
  aux.AddWard(c, aux.IsSpellEffect)
end
