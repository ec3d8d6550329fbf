-- Voltwyrm Oak-Splitter
local s = GetID()

function s.isPrice(m)
  local isKnown = m:IsLocation(LOCATION_HAND) or m:IsFaceup()
  return isKnown and aux.IsThunder(m) and m:GetLevel() > 0 and m:IsLevelBelow(8)
end

function s.protect(e)
  aux.Change(e:GetTargets(), EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT)
end

function s.initial_effect(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Procedure{range = LOCATION_HAND, cost = aux.BanishCost(s.isPrice, LOCATION_HAND | LOCATION_MZONE)})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_PHASE_BEGINS, condition = aux.AND(aux.TheirPhase(PHASE_STANDBY), aux.Exists(Card.IsAbleToRemove, LOCATION_GRAVE, 0, 2)),
    cost = aux.Both(aux.BanishCost(aux.IsThunder, LOCATION_GRAVE), aux.BanishCost(nil, LOCATION_GRAVE)),
    target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP), operation = s.protect,
  })
  c:RegisterEffect(Effect.Trigger({event = EVENT_PHASE_BEGINS, desc = 1, condition = aux.OwnPhase(PHASE_END)}, aux.SendsFromDeck(aux.IsVoltwyrm)))
end
