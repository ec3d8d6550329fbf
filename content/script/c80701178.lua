-- Wyrlmote, First Flake
local s = GetID()

function s.isApex(m) return m:IsCode(55410871) end

function s.initial_effect(c)
  aux.AddWyrlmote(c, function(p) aux.SearchFirst(p, s.isApex) end)
end
