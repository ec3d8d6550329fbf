-- Armsheart Little Brother
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_NORMAL_SUMMONED, canMiss = true, range = LOCATION_HAND, filter = function(m, _, p) return m:IsControler(p) and m:IsLevel(4) end,
  }, aux.SummonsItself()))
end
