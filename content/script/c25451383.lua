-- Korvath's Shadow
local s = GetID()

function s.operation(e, p)
  local c = e:GetHandler()
  if e:IsRelated(c) then Duel.SendToDeck(c, SEQ_DECKBOTTOM) end
  if aux.WasPlayedFromHand(e) then Duel.Draw(p, 1) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_SET_CODE, range = LOCATION_MZONE | LOCATION_GRAVE, value = 68468459})
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_HAND | LOCATION_GRAVE, count = 1, key = 1, category = CATEGORY_TO_DECK | CATEGORY_DRAW | CATEGORY_ITSELF,
    cost = aux.SendCost(aux.IsScorchveil, LOCATION_HAND | LOCATION_DECK), operation = s.operation,
  })
end
