-- Murkmaw Growing Tonic
local s = GetID()

local FODDER = LOCATION_HAND | LOCATION_GRAVE
local feed = aux.BanishCost(Card.IsMonster, FODDER)

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    count = 1, key = 1, cost = aux.Both(feed, feed), condition = aux.Exists(aux.AND(Card.IsMonster, Card.IsAbleToRemove), FODDER, 0, 2),
  }, aux.Summons(function(m) return m:IsMonster() and m:IsLevel(8) end, LOCATION_HAND | LOCATION_DECK)))
end
