-- Hollow Vigil Bell-Jar Saint
local s = GetID()

function s.isSenior(m) return m:IsFaceup() and m:IsSetCard(0x1D5) and m:IsLevel(6) end
function s.isGone(c) return c:IsFaceup() and c:IsSetCard(0x1D5) end

function s.possible(e, p)
  local gone = Duel.Find(s.isGone, p, LOCATION_REMOVED)
  return #gone >= 3 and gone:Any(aux.LeavesDraw, e, p)
end

-- One of the three has to leave a card to draw.
function s.operation(e, p)
  local gone = Duel.Find(s.isGone, p, LOCATION_REMOVED)
  local feeding = gone:Filter(aux.LeavesDraw, e, p)
  local first = #gone - #feeding >= 3 and Duel.SelectFrom(p, feeding, 1, 1, SELECT_TO_DECK) or Group.Of()
  local missing = 3 - #first
  if Duel.SendToDeck(first:Add(Duel.SelectFrom(p, gone:Without(first), missing, missing, SELECT_TO_DECK))) == 3 then Duel.Draw(p, 1) end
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
