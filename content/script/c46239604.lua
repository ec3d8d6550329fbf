-- Bogleap Mother of Forty
local s, id = GetID()

s.filter = aux.CanSummon(function(m) return m:IsSetCard(0x1DE) and m:IsLevelBelow(2) and not m:IsCode(id) end)

function s.initial_effect(c)
  aux.AddGuard(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED_BY_BATTLE, canMiss = true, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, possible = aux.Exists(s.filter, LOCATION_DECK),
    operation = function(_, p) aux.SummonFrom(p, s.filter, LOCATION_DECK) end,
  })
end
