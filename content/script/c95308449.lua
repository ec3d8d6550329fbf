-- The Longest Night
local s = GetID()

local STAR_COUNTER, WIN_REASON = 0x11D6, 17

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{cost = aux.PayLife(2000)})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_PHASE_BEGINS, range = LOCATION_SZONE, condition = aux.TheirPhase(PHASE_END),
    operation = function(e, p)
      local night = e:GetHandler()
      night:AddCounter(STAR_COUNTER, 1)
      if night:GetCounter(STAR_COUNTER) >= 8 then Duel.Win(p, WIN_REASON) end
    end,
  })
end
