-- Cherub Who Shuts the Hymnal
local s = GetID()

function s.initial_effect(c)
  aux.AddHushingCherub(c, aux.AND(Card.IsSpell, aux.IsCardActivation))
end
