-- Prismlet Kingfisher
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsAttribute(ATTRIBUTE_WIND) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
end
