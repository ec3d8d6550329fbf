-- Ferroserp Wagon, Dead Letters
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_FLIPPED, must = true}, aux.Draws(1)))
end
