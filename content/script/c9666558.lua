-- Falcryne on the Windowsill
local s = GetID()

function s.initial_effect(c) aux.AddGuard(c, function(m) return m:IsFaceup() and m:IsRace(RACE_DRAGON) end) end
