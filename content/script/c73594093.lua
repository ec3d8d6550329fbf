-- Bad Penny
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{operation = function(_, p) Duel.Recover(p, 300) end})
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_GRAVE, desc = 1, count = 1, key = 1, category = CATEGORY_DRAW | CATEGORY_TO_DECK | CATEGORY_ITSELF,
    operation = function(e, p) if e:IsRelated(c) and Duel.SendToDeck(c, SEQ_DECKBOTTOM) > 0 then Duel.Draw(p, 1) end end,
  })
end
