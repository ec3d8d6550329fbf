-- Duskplume Second Opinion
local s = GetID()

function s.isFighter(m) return aux.IsFaceupDuskplume(m) and aux.FoeOf(m) ~= nil end

function s.operation(_, p)
  for m in Duel.Find(Card.IsRelateToBattle, p, LOCATION_MZONE):Each() do aux.Change(m, EFFECT_ADD_ATTACK, 1300) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    event = EVENT_ATTACK_DECLARED, range = LOCATION_HAND, cost = aux.DiscardSelf, possible = aux.Exists(s.isFighter, LOCATION_MZONE), operation = s.operation,
  })
end
