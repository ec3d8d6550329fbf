-- Child behind the Musicians
local s = GetID()

s.initial_effect = function(c) aux.AddShelter(c, Card.IsNotTuner) end
