-- Guess the Weight of the Pig
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, possible = aux.CanSearchTop(3),
    operation = function(_, p)
      local level = Duel.AnnounceNumber(p, 1, 2, 3, 4, 5, 6, 7, 8)
      local shown = Duel.RevealTop(p, 3)
      local right = Duel.SelectFrom(p, shown:Filter(Card.IsLevel, level), 1, 1, SELECT_ADD_TO_HAND)
      Duel.SendToHand(right)
      Duel.SendToGrave(shown:Without(right))
    end,
  })
end
