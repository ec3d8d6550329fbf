-- Gargantar of Rattling Scree
local s = GetID()

s.initial_effect = aux.AddGargantar
