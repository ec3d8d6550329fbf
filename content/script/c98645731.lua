-- The Pedlar's Tray
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    possible = aux.CanSearchTop(3),
    operation = function(_, p)
      local tray = Duel.RevealTop(p, 3)
      local chosen = Duel.SelectFrom(p, tray, 1, 1, SELECT_ADD_TO_HAND)
      Duel.SendToHand(chosen)
      Duel.SendToDeck(tray:Without(chosen), SEQ_DECKBOTTOM)
      aux.Forbid(p, EFFECT_CANNOT_SPECIAL_SUMMON)
    end,
  })
end
