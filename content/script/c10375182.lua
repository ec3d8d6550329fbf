-- Third in the Queue
local s = GetID()

function s.initial_effect(c) aux.AddShelter(c) end
