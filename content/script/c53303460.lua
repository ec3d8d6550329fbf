-- Wyrlmote, Second Flake
local s = GetID()

function s.initial_effect(c)
  aux.AddWyrlmote(c, function(p) aux.Search(p, aux.IsRitualSpell) end)
end
