-- Hollow Vigil Turnkey
local s = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    desc = 0, count = 1, draws = 1, category = CATEGORY_DRAW, cost = aux.DetachCost(1),
    operation = function(_, p)
      if Duel.Draw(p, 1) > 0 then Duel.Discard(Duel.Select(SELECT_DISCARD, p, nil, LOCATION_HAND, 0)) end
    end,
  })
  c:RegisterEffect(Effect.Ignition{
    desc = 1, count = 1, category = CATEGORY_DESTROY, cost = aux.DetachCost(1), target = aux.Target(Card.IsFaceup, 0, LOCATION_ONFIELD, 1, 1, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
