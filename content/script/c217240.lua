-- Chalkfolk Father, Taller than the House
local s = GetID()

function s.initial_effect(c) aux.AddChalkfolk(c) end
