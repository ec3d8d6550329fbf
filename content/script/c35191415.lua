-- Umbravoke Understudy
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_HAND, count = 1, key = 1, filter = function(m, _, p) return m:IsControler(p) and aux.IsIldreth(m) end,
  }, aux.SummonsItself()))
  c:RegisterEffect(Effect.Trigger({event = EVENT_SPECIAL_SUMMONED, desc = 1, count = 1, key = 2}, aux.Revives(aux.IsIldreth)))
end
