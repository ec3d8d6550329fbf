-- Mazegild Warming Pan
local s = GetID()

function s.initial_effect(c) aux.AddMazegildFurniture(c, aux.SummonsItself()) end
