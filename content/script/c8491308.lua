-- Aerolance Crosswind
local s = GetID()

function s.isAerolance(card) return card:IsSetCard(0x115) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLinkSetCard(0x115) and not m:IsAttribute(ATTRIBUTE_WIND) end, 1, 1)
  c:EnableReviveLimit()
  aux.LimitSpecialSummons(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CAN_ATTACK_DIRECTLY})
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_BATTLE_DAMAGE, canMiss = true, range = LOCATION_MZONE, condition = aux.HasHurt,
  }, aux.SendsFromDeck(s.isAerolance)))
end
