-- Tidebell Bellboy
local s = GetID()

function s.filter(card) return card:IsType(TYPE_RITUAL) and (card:IsSpell() or card:IsSetCard(0x1D3)) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_NORMAL_SUMMONED, canMiss = true}, aux.Searches(s.filter)))
end
