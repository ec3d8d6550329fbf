-- Solve for the Unknown
local s = GetID()

s.filter = aux.CanSummon(function(c) return c:IsSetCard(0x1D1) end)

local PLACES = LOCATION_HAND | LOCATION_DECK | LOCATION_GRAVE

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK | CATEGORY_FROM_GRAVE,
    cost = aux.TributeCost(),
    possible = aux.Exists(function(m) return m:IsSetCard(0x1D1) and m:IsMonster() end, PLACES),
    operation = function(_, p) aux.SummonFrom(p, s.filter, PLACES) end,
  })
end
