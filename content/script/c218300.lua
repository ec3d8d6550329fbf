-- Skater with One Skate
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_ATTACK_DECLARED, must = true,
    operation = function(_, p)
      local isHeads = Duel.TossCoin(p, 1) == 1
      if not c:IsLocation(LOCATION_MZONE) then return end
      if isHeads then return aux.Change(c, EFFECT_ADD_ATTACK, 1000) end
      c:RegisterEffect(Effect.Watcher{
        event = EVENT_DAMAGE_STEP_ENDS, reset = RESET_PHASE + PHASE_END,
        operation = function() if c:IsPosition(POS_FACEUP_ATTACK) then Duel.ChangePosition(c, POS_FACEUP_DEFENSE) end end,
      })
    end,
  })
end
