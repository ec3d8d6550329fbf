-- Aerolance Drizzle
local s = GetID()

function s.isAerolance(card) return card:IsSetCard(0x115) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLinkSetCard(0x115) and not m:IsAttribute(ATTRIBUTE_WATER) end, 1, 1)
  c:EnableReviveLimit()
  aux.LimitSpecialSummons(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, targetRange = {0, LOCATION_MZONE},
    value = function() return -100 * #Duel.Find(Card.IsSpell, c:GetControler(), LOCATION_GRAVE) end,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_PHASE_BEGINS, range = LOCATION_MZONE, count = 1,
    condition = function(e) return e:GetEventValue() == PHASE_END and c:IsSpecialSummoned() and aux.IsSummonedThisTurn(c) end,
  }, aux.Searches(s.isAerolance)))
end
