-- Mazegild Chandelier
local s = GetID()

function s.initial_effect(c)
  aux.AddMazegildFurniture(c, aux.RecoversItself())
end
