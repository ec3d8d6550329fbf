-- Radiantor Owl, Up Late
local s = GetID()

function s.study(_, p)
  if #aux.Mill(p, 2) > 0 then Duel.Draw(p, 1) end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_DRAW | CATEGORY_FROM_DECK, cost = aux.DetachCost(1), possible = aux.Exists(nil, LOCATION_DECK, 0, 3), operation = s.study,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_DESTROYED, desc = 1, cost = aux.BanishCost(aux.IsRadiantorMonster, LOCATION_GRAVE),
  }, aux.Destroys(nil, 0, LOCATION_ONFIELD, 2)))
end
