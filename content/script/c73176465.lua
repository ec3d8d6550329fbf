-- Radiantor Cockerel
local s = GetID()

function s.initial_effect(c)
  c:EnableUnsummonable()
  aux.AddRadiantorRiser(c)
end
