-- Cloisteria Abbess, Up All Night
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, key = 1, condition = aux.IsNewlyProfessed}, aux.Banishes(nil, 0, LOCATION_ONFIELD | LOCATION_GRAVE)))
  c:RegisterEffect(Effect.Ignition({
    desc = 1, count = 1, key = 2, cost = aux.DetachCost(1),
  }, aux.Searches(aux.AND(aux.IsCloisteria, aux.NOT(Card.IsMonster)))))
end
