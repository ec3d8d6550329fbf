-- In the Lee of the Wall
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    damageStep = true, target = aux.Target(function(m) return m:IsFaceup() and m:IsType(TYPE_SYNCHRO) end, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    operation = function(e) for m in e:GetTargets():Each() do Duel.SetCardTarget(c, m) end end,
  })
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 500, targetRange = TARGETED})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, targetRange = TARGETED})
  c:RegisterEffect(Effect.Watcher{event = EVENT_TARGET_LEFT, range = LOCATION_SZONE, operation = function() Duel.Destroy(c) end})
end
