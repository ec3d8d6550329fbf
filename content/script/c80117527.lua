-- Umbravoke Proofreader
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 7, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.ReturnsToDeck(nil, 0, LOCATION_MZONE)))
end
