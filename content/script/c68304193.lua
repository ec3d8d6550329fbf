-- Veilthorn Outrider
local s = GetID()

function s.initial_effect(c)
  aux.AddRaiderEffects(c, Card.IsSpell, aux.RaidsExtraDeck())
end
