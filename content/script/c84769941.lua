-- Gargantar, the Low Sun on Legs
local s = GetID()

s.initial_effect = aux.AddGargantar
