-- Glasswright Cullet
local s, id = GetID()

s.filter = aux.CanSummon(function(m) return m:IsSetCard(0x1DA) and m:IsLevelBelow(4) and not m:IsCode(id) end)

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK,
    condition = function() return c:IsReason(REASON_EFFECT) end, possible = aux.Exists(s.filter, LOCATION_DECK),
    operation = function(_, p) aux.SummonFrom(p, s.filter, LOCATION_DECK) end,
  })
end
