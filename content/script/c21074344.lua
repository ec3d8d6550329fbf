-- Cherub Who Shuts the Hymnal
local s = GetID()

function s.initial_effect(c)
  aux.AddHushingCherub(c, aux.AND(aux.IsSpellEffect, aux.IsCardActivation))
end
