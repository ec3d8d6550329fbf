-- Falcryne Dead Letter
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    condition = function() return c:IsPreviousLocation(LOCATION_HAND | LOCATION_DECK) end,
    possible = aux.CanSummonSelf, operation = aux.SummonSelf(),
  })
end
