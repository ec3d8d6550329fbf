-- Dragon That Goes Halves
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    cost = aux.DetachCost(2), target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE, 1, 1, SELECT_FACEUP),
    operation = function(e) aux.TakeHalfAttack(c, e:GetTargets():First(), RESET_LEAVE) end,
  })
end
