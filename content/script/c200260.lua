-- Tidebell Leviathan
local s, id = GetID()

function s.operation(_, p)
  local choice = aux.SelectEffect(p, {true, aux.Stringid(id, 0)}, {Duel.CountCards(p, LOCATION_DECK) > 0, aux.Stringid(id, 1)})
  if choice == 2 then return Duel.Draw(p, 1) end
  Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, LOCATION_ONFIELD, LOCATION_ONFIELD))
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{desc = 2, count = 1, category = CATEGORY_TO_HAND | CATEGORY_DRAW, cost = aux.DetachCost(1), operation = s.operation})
end
