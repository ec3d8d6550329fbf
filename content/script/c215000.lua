-- Moorwatch Whistle-Blower
local s = GetID()

s.filter = aux.CanSummon(function(m) return m:IsSetCard(0x1D8) and m:IsType(TYPE_NORMAL) and m:IsLevelBelow(4) end)

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, canMiss = true, category = CATEGORY_SPECIAL_SUMMON, possible = aux.Exists(s.filter, LOCATION_HAND),
    operation = function(_, p) aux.SummonFrom(p, s.filter, LOCATION_HAND) end,
  })
end
