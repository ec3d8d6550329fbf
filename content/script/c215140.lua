-- Parish Meeting
local s = GetID()

local WATCH = 0x11D8

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Watcher{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIP_SUMMONED, EVENT_SPECIAL_SUMMONED},
    range = LOCATION_SZONE, filter = function(m) return m:IsType(TYPE_NORMAL) end, operation = function() c:AddCounter(WATCH, 1) end,
  })
  c:RegisterEffect(Effect.Ignition{
    draws = 2, category = CATEGORY_DRAW, condition = function() return c:GetCounter(WATCH) >= 3 end, cost = aux.SendSelf,
    operation = function(_, p) Duel.Draw(p, 2) end,
  })
end
