-- Fog at the Kitchen Door
local s = GetID()

function s.initial_effect(c)
  aux.AddSpirit(c)
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIPPED},
    category = CATEGORY_TO_HAND, possible = aux.Exists(Card.IsFacedown, LOCATION_ONFIELD, LOCATION_ONFIELD),
    operation = function(_, p) Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, Card.IsFacedown, LOCATION_ONFIELD, LOCATION_ONFIELD)) end,
  })
end
