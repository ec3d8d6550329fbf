-- Veilthorn Wolfhound
local s = GetID()

function s.initial_effect(c)
  aux.AddRaiderEffects(c, Card.IsMonster, aux.BanishesFaceDown(Card.IsFaceup, 0, LOCATION_ONFIELD))
end
