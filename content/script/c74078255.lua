-- Weepwater Trickle
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED}, count = 1, key = 1}, aux.Mills(3)))
  aux.AddWeepwaterFusion(c)
end
