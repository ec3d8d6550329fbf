-- Thornwick Gatekeeper
local s = GetID()

local THORN = 0x11D4

function s.initial_effect(c)
  c:RegisterEffect(Effect.Watcher{event = EVENT_SPECIAL_SUMMONED, range = LOCATION_MZONE, filter = Card.IsToken, operation = function() c:AddCounter(THORN, 1) end})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = function() return 300 * c:GetCounter(THORN) end})
end
