-- Moth at the Window
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_DRAW, times = TIMING_SUMMONED | TIMING_SPECIAL_SUMMONED,
    cost = aux.SendSelf,
    operation = function(_, p)
      Duel.RegisterEffect(Effect.Watcher{
        event = EVENT_SPECIAL_SUMMONED, reset = RESET_PHASE + PHASE_END, filter = function(m) return m:IsSummonPlayer(1 - p) end,
        operation = function() Duel.Draw(p, 1) end,
      }, p)
    end,
  })
end
