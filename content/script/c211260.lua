-- The Orchard Closes Its Eyes
local s = GetID()

local THORN = 0x11D4

function s.isThorny(card) return card:GetCounter(THORN) > 0 end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_NEGATED, targetRange = {0, LOCATION_MZONE}, filter = s.isThorny})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_PHASE_BEGINS, condition = aux.OwnPhase(PHASE_STANDBY),
    operation = function(_, p)
      local thorny = Duel.Find(s.isThorny, p, LOCATION_ONFIELD, LOCATION_ONFIELD)
      if #thorny > 0 then Duel.SelectCounters(p, thorny, THORN, 1) else Duel.Destroy(c) end
    end,
  })
end
