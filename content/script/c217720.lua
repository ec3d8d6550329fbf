-- The Moon's Own Fishwife
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 8, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, cost = aux.DetachCost(2), possible = aux.HasZone, target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE, 1, 1, SELECT_CONTROL),
    operation = function(e, p) for guest in e:GetTargets():Each() do aux.Borrow(guest, p) end end,
  })
end
