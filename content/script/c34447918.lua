-- Veilthorn Muster
local s, id = GetID()

function s.answers(m, caller) return aux.IsVeilthorn(m) and not m:IsCode(caller:GetCode()) end
function s.calls(m, _, p) return aux.IsFaceupVeilthorn(m) and Duel.Has(aux.CanSummon(s.answers), p, LOCATION_DECK, 0, 1, nil, m) end
function s.isLost(card) return aux.IsFaceupVeilthorn(card) and not card:IsCode(id) end

function s.muster(e, p)
  local caller = e:GetTargets():First()
  if caller then aux.SummonFrom(p, s.answers, LOCATION_DECK, 1, 1, nil, caller) end
  aux.AllowOnlyXyz(p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, countsNegated = true, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, target = aux.Target(s.calls, LOCATION_MZONE, 0), operation = s.muster,
  })
  c:RegisterEffect(Effect.Trigger({event = EVENT_BANISHED, desc = 1, count = 1, key = 2}, aux.ReturnsToHand(s.isLost, LOCATION_REMOVED, 0)))
end
