-- Prismlet Sun Dog
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsAttribute(ATTRIBUTE_LIGHT) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.TakesAttack(RESET_LEAVE)))
end
