-- Verger with Too Many Hands
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_NORMAL_SUMMONED, canMiss = true,
  }, aux.Searches(function(card) return card:IsType(TYPE_RITUAL) or card:IsSetCard(0x244) end)))
end
