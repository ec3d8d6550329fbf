-- Murkmaw Growing Tonic
local s = GetID()

local one = aux.BanishCost(Card.IsMonster, LOCATION_HAND | LOCATION_GRAVE)

-- Asks for the two monsters one after the other. Whether they can be paid is asked for both, or each pair would be tried.
s.feed = aux.BanishCost(Card.IsMonster, LOCATION_HAND | LOCATION_GRAVE, 2)
s.feed.act = aux.Both(one, one).act

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1, cost = s.feed}, aux.Summons(function(m) return m:IsMonster() and m:IsLevel(8) end, LOCATION_HAND | LOCATION_DECK)))
end
