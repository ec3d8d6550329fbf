-- Eel That Guards the Drowned
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    count = 1, cost = aux.DetachCost(1),
    operation = function(_, p) aux.Forbid(1 - p, EFFECT_CANNOT_ACTIVATE, function(card) return card:IsLocation(LOCATION_GRAVE) end) end,
  })
end
