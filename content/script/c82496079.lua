-- Chronofilch Cutpurse
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, count = 1, key = 1, condition = function() return not c:IsPreviousLocation(LOCATION_DECK) end,
  }, aux.Draws(1)))
end
