-- Chalk Circle
local s = GetID()

function s.effectMonster(c) return c:IsFaceup() and c:IsType(TYPE_EFFECT) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    target = aux.Target(s.effectMonster, 0, LOCATION_MZONE, 1, 1, SELECT_NEGATE),
    operation = function(e)
      local caught = e:GetTargets():First()
      if caught then Duel.SetCardTarget(e:GetHandler(), caught) end
    end,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_NEGATED, targetRange = TARGETED})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ATTACK, targetRange = TARGETED})
  c:RegisterEffect(Effect.Watcher{event = EVENT_TARGET_LEFT, range = LOCATION_SZONE, operation = function() Duel.Destroy(c) end})
end
