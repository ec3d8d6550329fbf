-- Boggart Who Leaves a Note
local s, id = GetID()

function s.upTo(attack) return function(m) return m:IsMonster() and m:IsAttackBelow(attack) end end

-- The search is mandatory for executors without a row for this card; the question lets those with one prepare their answer.
function s.operation(e, p)
  local canTip = Duel.GetLP(p) > 300 and Duel.Has(aux.CanSearch(s.upTo(1500)), p, LOCATION_DECK)
  local isTipped = canTip and Duel.SelectEffectYesNo(p, e:GetHandler(), aux.Stringid(id, 0))
  if isTipped then Duel.PayLife(p, 300) end
  aux.Search(p, s.upTo(isTipped and 1500 or 1000))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, must = true, count = 1, key = 1, condition = aux.CameFromField, operation = s.operation,
  }, aux.Searches(s.upTo(1500))))
end
