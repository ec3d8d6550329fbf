-- Five o'Clock Child, Half Fare
local s = GetID()

function s.initial_effect(c)
  for _, event in ipairs {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED} do
    c:RegisterEffect(Effect.Trigger{event = event, operation = function() aux.Change(c, EFFECT_SET_LEVEL, 5) end})
  end
end
