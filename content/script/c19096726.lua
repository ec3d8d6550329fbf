-- Korvath's Jackdaw
local s, id = GetID()

function s.isKin(m) return aux.IsKorvathMonster(m) and not m:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    event = EVENT_CHAINING, range = LOCATION_HAND | LOCATION_MZONE, count = 1, key = 1, category = CATEGORY_NEGATE,
    condition = aux.AND(aux.AnswersOpponent(aux.IsMonsterEffect), aux.Exists(aux.IsKorvathFusion, LOCATION_MZONE)),
    cost = aux.SendSelf, operation = function() Duel.NegateEffect() end,
  })
  c:RegisterEffect(Effect.Trigger({event = EVENT_BANISHED, desc = 1, count = 1, key = 2}, aux.Searches(s.isKin)))
end
