-- Gargantar of the Hollow Hill
local s = GetID()

s.initial_effect = aux.AddGargantar
