-- Wren behind the Chimney
local s = GetID()

function s.initial_effect(c) aux.AddInterruption(c, CATEGORY_FROM_DECK) end
