-- Falcryne Unanswered
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_HAND | LOCATION_GRAVE, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_ITSELF,
    cost = aux.BanishCost(function(m) return m:IsSetCard(0x19D) and m:IsMonster() end, LOCATION_GRAVE),
    possible = aux.CanSummonSelf, operation = aux.SummonSelf(),
  })
end
