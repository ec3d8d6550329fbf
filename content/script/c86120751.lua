-- Winder of the Market Clock
local s = GetID()

function s.isFusion(m) return m:IsFaceup() and m:IsType(TYPE_FUSION) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED}, aux.Searches(function(card) return card:IsCode(74063034) end)))
  c:RegisterEffect(Effect.Quick({range = LOCATION_HAND, desc = 1, cost = aux.DiscardSelf}, aux.Strengthens(s.isFusion, 1000)))
end
