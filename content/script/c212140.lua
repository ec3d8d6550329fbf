-- Hollow Vigil Bell-Jar Saint
local s = GetID()

function s.isSenior(m) return m:IsFaceup() and m:IsSetCard(0x1D5) and m:IsLevel(6) end
function s.isGone(c) return c:IsFaceup() and c:IsSetCard(0x1D5) end

function s.possible(e, p) return aux.CanFeedDeck(Duel.Find(s.isGone, p, LOCATION_REMOVED), 3, e, p) end

function s.operation(e, p)
  if Duel.SendToDeck(aux.SelectForDeck(Duel.Find(s.isGone, p, LOCATION_REMOVED), 3, e, p)) == 3 then Duel.Draw(p, 1) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON,
    condition = aux.Exists(s.isSenior, LOCATION_MZONE), possible = aux.CanSummonSelf, operation = aux.SummonSelf(),
  })
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_SENT_TO_GRAVE, count = 1, key = 2, category = CATEGORY_TO_DECK | CATEGORY_DRAW,
    possible = s.possible, operation = s.operation,
  })
end
