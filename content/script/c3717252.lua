-- Gloamrig Straw Beast
local s = GetID()

function s.initial_effect(c)
  aux.AddGloamrigFlip(c, aux.Draws(1), aux.Draws(1))
end
