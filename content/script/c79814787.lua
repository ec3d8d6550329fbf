-- Pearlcairn Pebble That Ticks
local s = GetID()

function s.isFrostmane(m) return m:IsCode(89631139) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SENT_TO_GRAVE, must = true, operation = function(_, p) aux.SearchFirst(p, s.isFrostmane) end,
  }, aux.Searches(s.isFrostmane)))
end
