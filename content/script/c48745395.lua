-- Imp with a Bigger Brother
local s, id = GetID()

function s.initial_effect(c) aux.AddGuard(c, function(m) return m:IsFaceup() and m:IsRace(RACE_FIEND) and not m:IsCode(id) end) end
