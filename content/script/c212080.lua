-- Hollow Vigil Drummer
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON,
    cost = aux.BanishCost(function(m) return m:IsSetCard(0x1D5) and m:IsMonster() end, LOCATION_GRAVE, 2),
    possible = aux.CanSummonSelf, operation = aux.SummonSelf(),
  })
end
