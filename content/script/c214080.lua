-- Tidebell Rope-Hand
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_MZONE, count = 1, draws = 1, category = CATEGORY_DRAW, cost = function() Duel.SendToHand(c) end,
    operation = function(_, p)
      if Duel.Draw(p, 1) > 0 then Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, nil, LOCATION_HAND, 0), SEQ_DECKBOTTOM) end
    end,
  })
end
