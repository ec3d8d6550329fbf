-- Lamp-Boy on Call
local s = GetID()

function s.findPartner(p)
  return Duel.Find(aux.CanSummon(function(m) return m:IsCode(49036338) end), p, LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE):First()
end

function s.possible(e, p) return Duel.CountCards(p, LOCATION_MZONE) == 0 and aux.CanSummonSelf(e) and s.findPartner(p) ~= nil end

function s.operation(e, p)
  local pair = Group.Of(e:GetHandler()):Add(s.findPartner(p))
  if #pair < 2 or not e:IsRelated(e:GetHandler()) or Duel.SpecialSummon(pair, p) == 0 then return end
  for m in pair:Each() do
    m:RegisterEffect(Effect.Watcher{
      event = EVENT_PHASE_BEGINS, reset = RESET_LEAVE, condition = aux.OwnPhase(PHASE_END), operation = function() Duel.Banish(m) end,
    })
  end
  aux.NegateAndDestroy()
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, range = LOCATION_HAND, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_NEGATE | CATEGORY_DESTROY,
    condition = aux.AnswersOpponent(aux.IsMonsterEffect), possible = s.possible, operation = s.operation,
  })
end
