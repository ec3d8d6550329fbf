-- Cloisteria Cellaress
local s = GetID()

function s.restock(_, p)
  if Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, aux.IsCloisteria, LOCATION_HAND, 0), SEQ_DECKBOTTOM) > 0 then Duel.Draw(p, 1) end
end

function s.initial_effect(c)
  aux.AddSisterEffects(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_DRAW, possible = aux.Exists(aux.IsCloisteria, LOCATION_HAND), operation = s.restock,
  })
end
