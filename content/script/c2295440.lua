-- Runt of the Litter
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({cost = aux.SendCost(Card.IsMonster, LOCATION_HAND)}, aux.Summons(function(m) return m:IsLevel(1) end, LOCATION_DECK)))
end
