-- Falcryne Unanswered
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, must = true, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    condition = function() return c:IsPreviousLocation(LOCATION_DECK) end, operation = aux.SummonSelf(),
  })
end
