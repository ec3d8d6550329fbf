-- Beastclock Wolf of Midnight
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 4)
  aux.AddBeastclockHour(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_MATERIAL})
  c:RegisterEffect(Effect.Quick({count = 1, cost = aux.DetachCost(1)}, aux.Destroys(Card.IsFaceup, 0, LOCATION_ONFIELD)))
end
