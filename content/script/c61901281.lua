-- Drake after Sundown
local s = GetID()

function s.initial_effect(c)
  aux.AddTwilightDrake(c, ATTRIBUTE_LIGHT, 99234526)
end
