-- Armsheart Farrier
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, must = true, count = 1, key = 1}, aux.Draws(1)))
end
