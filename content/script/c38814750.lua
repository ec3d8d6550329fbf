-- Lamp-Boy on Call
local s = GetID()

local arrival = aux.SummonsItselfWith(function(m) return m:IsCode(49036338) end, LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE)

function s.operation(e, p)
  local pair = arrival.operation(e, p)
  if not pair then return end
  for m in pair:Each() do aux.AtEndPhase(m, function() Duel.Banish(m) end, aux.OwnPhase(PHASE_END)) end
  aux.NegateAndDestroy()
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({
    event = EVENT_CHAINING, range = LOCATION_HAND, also = CATEGORY_NEGATE | CATEGORY_DESTROY,
    condition = aux.AND(aux.AnswersOpponent(aux.IsMonsterEffect), aux.HasNoMonsters), operation = s.operation,
  }, arrival))
end
