-- By Order, No Spelling
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{category = CATEGORY_NEGATE})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_NEGATED, targetRange = {LOCATION_SZONE, LOCATION_SZONE}, filter = Card.IsSpell})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_PHASE_BEGINS, condition = aux.AnyPhase(PHASE_STANDBY),
    operation = function(_, p) if Duel.GetLP(p) > 700 then Duel.PayLife(p, 700) else Duel.Destroy(c) end end,
  })
end
