-- Moorwatch Dog, Off Duty
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED_BY_BATTLE, range = LOCATION_HAND | LOCATION_GRAVE, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    filter = function(m, _, p) return m ~= c and m:IsSetCard(0x1D8) and m:IsPreviousControler(p) end,
    possible = aux.CanSummonSelf, operation = aux.SummonSelf(),
  })
end
