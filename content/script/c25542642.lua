-- Pallbearer's Hush
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_NEGATE,
    target = aux.Target(function(m) return m:IsFaceup() and m:IsType(TYPE_EFFECT) end, 0, LOCATION_MZONE, 1, 1, SELECT_NEGATE),
    operation = function(e) for m in e:GetTargets():Each() do Duel.SetCardTarget(c, m) end end,
  })
  for _, code in ipairs {EFFECT_NEGATED, EFFECT_CANNOT_ATTACK, EFFECT_CANNOT_BE_ATTACKED} do
    c:RegisterEffect(Effect.Continuous{code = code, targetRange = TARGETED})
  end
  c:RegisterEffect(Effect.Watcher{event = EVENT_TARGET_LEFT, range = LOCATION_SZONE, operation = function() Duel.Destroy(c) end})
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, cost = aux.BanishSelf}, aux.Revives(function(m) return m:IsSetCard(0x241) end)))
end
