-- What the Peat Keeps
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK,
    possible = aux.Exists(Card.IsMonster, LOCATION_DECK),
    operation = function(_, p)
      Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, Card.IsMonster, LOCATION_DECK, 0))
    end,
  })
end
