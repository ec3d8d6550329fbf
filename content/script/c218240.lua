-- Shuffle the Headstones
local s = GetID()

function s.filter(m) return m:IsFacedown() or m:IsCanTurnSet() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    possible = aux.Exists(s.filter, LOCATION_MZONE),
    operation = function(_, p)
      Duel.ChangePosition(Duel.Find(Card.IsFaceup, p, LOCATION_MZONE):Filter(s.filter), POS_FACEDOWN_DEFENSE)
      Duel.ShuffleSetCards(Duel.Find(Card.IsFacedown, p, LOCATION_MZONE))
    end,
  })
end
