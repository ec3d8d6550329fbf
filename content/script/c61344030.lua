-- Prismlet Sun Dog
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsAttribute(ATTRIBUTE_LIGHT) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, cost = aux.DetachCost(1), target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE, 1, 1, SELECT_FACEUP),
    operation = function(e) for m in e:GetTargets():Each() do aux.Change(m, EFFECT_SET_ATTACK, 0, RESET_LEAVE) end end,
  })
end
