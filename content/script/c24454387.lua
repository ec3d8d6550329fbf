-- Egg Thief's Regret
local s = GetID()

function s.initial_effect(c) aux.AddShelter(c, function(m) return m:IsRace(RACE_DINOSAUR) end) end
