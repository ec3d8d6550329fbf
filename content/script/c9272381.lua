-- Tithe Owl, Fully Fledged
local s = GetID()

function s.answersGraveyard(_, p) return Duel.GetChainPlayer() ~= p and Duel.GetChainLocation() == LOCATION_GRAVE end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 5, 3)
  aux.AddXyzOverlay(c, function(m) return m:IsCode(58858807) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({condition = s.answersGraveyard, cost = aux.DetachCost(1)}, aux.Counters()))
end
