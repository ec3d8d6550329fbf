-- Weir Dragon, Red at the Gills
local s = GetID()

s.cost = {can = aux.Exists(nil, LOCATION_HAND), act = function(_, p) Duel.Discard(Duel.PickAtRandom(p, Duel.GetCards(p, LOCATION_HAND, 0), 1)) end}

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, key = 1, cost = s.cost}, aux.Destroys(nil, 0, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1, count = 1, key = 2, condition = aux.CameFromField}, aux.Draws(1)))
end
