-- Calcurion Grand Total
local s = GetID()

s.filter = aux.CanSummon(function(c) return c:IsSetCard(0x1D1) end)

function s.initial_effect(c)
  aux.AddXyzProcedure(c, function(m) return m:IsXyzSetCard(0x1D1) end, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    cost = aux.DetachCost(1), possible = aux.HasZone,
    operation = function(_, p) aux.SummonFrom(p, s.filter, LOCATION_HAND | LOCATION_GRAVE) end,
  })
end
