-- Gargantar of the Burning Ling
local s = GetID()

s.initial_effect = aux.AddGargantar
