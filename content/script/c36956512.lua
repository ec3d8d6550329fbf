-- Gargantar of Gallows Tor
local s = GetID()

s.initial_effect = aux.AddGargantar
