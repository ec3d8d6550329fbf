-- Drake before Sunup
local s = GetID()

function s.initial_effect(c)
  aux.AddTwilightDrake(c, ATTRIBUTE_DARK, 61901281)
end
