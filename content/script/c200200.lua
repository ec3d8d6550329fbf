-- Annealing Hour
local s = GetID()

function s.initial_effect(c)
  aux.AddRitualProcGreaterCode(c, 200180)
end
