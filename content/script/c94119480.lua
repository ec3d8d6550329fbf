-- Armsheart Master of the Forge
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(2)}, aux.Destroys(nil, 0, LOCATION_MZONE)))
end
