-- Duskplume Latecomer
local s = GetID()

function s.initial_effect(c)
  aux.AddDuskplumeWay(c)
end
