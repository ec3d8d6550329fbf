-- Gargantar of the White Scar
local s = GetID()

s.initial_effect = aux.AddGargantar
