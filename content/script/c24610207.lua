-- Five o'Clock Child, Half Fare
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED},
    operation = function() aux.Change(c, EFFECT_SET_LEVEL, 5) end,
  })
end
