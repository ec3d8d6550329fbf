-- The Old Drove Road
local s = GetID()

function s.company(m)
  return 200 * #Duel.Find(function(other) return other:IsFaceup() and other:IsRace(m:GetRace()) end, 0, LOCATION_MZONE, LOCATION_MZONE, m)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, LOCATION_MZONE}, value = s.company})
  c:RegisterEffect(Effect.Ignition{
    count = 1, draws = 1, category = CATEGORY_DRAW,
    operation = function(_, p)
      if Duel.Draw(p, 1) > 0 then Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, nil, LOCATION_HAND, 0), SEQ_DECKBOTTOM) end
    end,
  })
end
