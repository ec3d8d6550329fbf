-- Breakwater Old Man
local s = GetID()

function s.initial_effect(c) aux.AddGuard(c, function(m) return m:IsFaceup() and m:IsAttribute(ATTRIBUTE_WATER) end) end
