-- Murkmaw Growing Tonic
local s = GetID()

local feed = aux.BanishCost(Card.IsMonster, LOCATION_HAND | LOCATION_GRAVE)

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1, cost = aux.Both(feed, feed)}, aux.Summons(function(m) return m:IsMonster() and m:IsLevel(8) end, LOCATION_HAND | LOCATION_DECK)))
end
