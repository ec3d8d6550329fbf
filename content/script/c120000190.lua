-- Whistle and Go
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    operation = function(_, p)
      Duel.Draw(p, 2)
      Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, nil, LOCATION_HAND, 0), SEQ_DECKBOTTOM)
    end,
  }, aux.Draws(2)))
end
