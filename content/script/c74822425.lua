-- Gloamrig Hay Wain
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, function(m) return m:IsFusionSetCard(0x9D) end, function(m) return m:IsFusionAttribute(ATTRIBUTE_EARTH) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({count = 1, cost = aux.SendCost(aux.IsGloamrig, LOCATION_HAND)}, aux.Negates(nil, 0, LOCATION_MZONE)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE, desc = 1}, aux.Recovers(aux.AND(aux.IsGloamrig, aux.NOT(Card.IsMonster)))))
end
