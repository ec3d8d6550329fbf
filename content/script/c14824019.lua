-- Almanac Boy
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIPPED},
  }, aux.Searches(function(card) return card:IsSpell() and card:IsSetCard(0x263) end)))
end
