-- Drake of Both Twilights
local s = GetID()

function s.strike(_, p)
  local returned = Duel.Select(SELECT_TO_DECK, p, nil, LOCATION_REMOVED, LOCATION_REMOVED)
  if Duel.SendToDeck(returned, SEQ_DECKSHUFFLE) > 0 then Duel.Destroy(Duel.Select(SELECT_DESTROY, p, nil, 0, LOCATION_ONFIELD)) end
end

function s.initial_effect(c)
  aux.AddTwilightWay(c, {}, ATTRIBUTE_LIGHT, ATTRIBUTE_DARK)
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_TO_DECK | CATEGORY_DESTROY, operation = s.strike,
    possible = aux.AND(aux.Exists(nil, LOCATION_REMOVED, LOCATION_REMOVED), aux.Exists(nil, 0, LOCATION_ONFIELD)),
  })
end
