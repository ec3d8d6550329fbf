-- Mourner at the Gate
local s = GetID()

function s.initial_effect(c) aux.AddInterruption(c, CATEGORY_FROM_GRAVE) end
