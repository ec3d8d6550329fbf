-- Beastclock Cockerel of Dawn
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 3)
  aux.AddBeastclockHour(c)
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DetachCost(1)}, aux.Revives(aux.IsSmallBeastclock)))
end
