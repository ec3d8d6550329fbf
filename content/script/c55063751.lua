-- Gargantar of the Drowned Fell
local s = GetID()

function s.initial_effect(c)
  aux.AddGargantar(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1,
    cost = {
      can = aux.Exists(Card.IsMonster, LOCATION_GRAVE),
      act = function(_, p) Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, Card.IsMonster, LOCATION_GRAVE, 0), SEQ_DECKBOTTOM) end,
    },
    operation = function(_, p) Duel.Recover(p, 500) end,
  })
end
