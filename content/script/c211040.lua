-- Thornwick Gatekeeper
local s = GetID()

local THORN = 0x11D4

function s.initial_effect(c)
  c:RegisterEffect(aux.EachTime(EVENT_SPECIAL_SUMMONED, Card.IsToken, function(count) c:AddCounter(THORN, count) end))
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = function() return 300 * c:GetCounter(THORN) end})
end
