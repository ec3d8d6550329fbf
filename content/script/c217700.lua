-- Weather Balloon over Sallow Fen
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 7, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DESTROY, cost = aux.DetachCost(1), possible = aux.Exists(Card.IsFacedown, 0, LOCATION_ONFIELD),
    operation = function(_, p) Duel.Destroy(Duel.Find(Card.IsFacedown, p, 0, LOCATION_ONFIELD)) end,
  })
end
