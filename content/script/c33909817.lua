-- Pearlcairn Clutch
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 1, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.Draws(1)))
end
