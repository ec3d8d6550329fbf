-- Rulebook with Pages Missing
local s, id = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1}, aux.Draws(1)))
end
