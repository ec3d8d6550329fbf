-- Gargantar of Thunder Howe
local s = GetID()

s.initial_effect = aux.AddGargantar
