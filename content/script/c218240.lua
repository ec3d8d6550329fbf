-- Shuffle the Headstones
local s = GetID()

-- A single card that lies face-down already cannot be shuffled.
function s.possible(_, p) return Duel.Has(Card.IsCanTurnSet, p, LOCATION_MZONE) or Duel.Has(Card.IsFacedown, p, LOCATION_MZONE, 0, 2) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    possible = s.possible,
    operation = function(_, p)
      Duel.ChangePosition(Duel.Find(Card.IsCanTurnSet, p, LOCATION_MZONE), POS_FACEDOWN_DEFENSE)
      Duel.ShuffleSetCards(Duel.Find(Card.IsFacedown, p, LOCATION_MZONE))
    end,
  })
end
