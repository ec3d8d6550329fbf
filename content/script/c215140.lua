-- Parish Meeting
local s = GetID()

local WATCH = 0x11D8
local SUMMONED = {EVENT_NORMAL_SUMMONED, EVENT_FLIP_SUMMONED, EVENT_SPECIAL_SUMMONED}

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(aux.EachTime(SUMMONED, function(m) return m:IsType(TYPE_NORMAL) end, function(count) c:AddCounter(WATCH, count) end))
  c:RegisterEffect(Effect.Ignition{
    draws = 2, category = CATEGORY_DRAW, condition = function() return c:GetCounter(WATCH) >= 3 end, cost = aux.SendSelf,
    operation = function(_, p) Duel.Draw(p, 2) end,
  })
end
