-- Aerolance Kindling
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLinkSetCard(0x115) and not m:IsAttribute(ATTRIBUTE_FIRE) end, 1, 1)
  c:EnableReviveLimit()
  aux.LimitSpecialSummons(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK,
    value = function() return 100 * #Duel.Find(Card.IsSpell, c:GetControler(), LOCATION_GRAVE) end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED,
  }, aux.Recovers(function(card) return card:IsSpell() and card:IsSetCard(0x115) end)))
end
