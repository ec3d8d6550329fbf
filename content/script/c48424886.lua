-- Gloamrig Guy on the Bonfire
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, function(m) return m:IsFusionSetCard(0x9D) end, function(m) return m:IsFusionAttribute(ATTRIBUTE_FIRE) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_SPECIAL_SUMMON, targetRange = {0, 1}, filter = function(m) return m:IsLocation(LOCATION_GRAVE) end})
  c:RegisterEffect(Effect.Trigger({event = EVENT_SENT_TO_GRAVE}, aux.Recovers(aux.AND(aux.IsGloamrig, aux.NOT(Card.IsMonster)))))
end
