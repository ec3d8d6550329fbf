-- Radiantor Cockerel
local s = GetID()

function s.initial_effect(c)
  aux.AddRadiantorRiser(c)
end
