-- Spring Tide in the Nave
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_SZONE, category = CATEGORY_TO_HAND, filter = function(m) return m:IsSummonType(REASON_RITUAL) end,
    target = aux.Target(nil, 0, LOCATION_ONFIELD, 1, 1, SELECT_RETURN_TO_HAND),
    operation = function(e) Duel.SendToHand(e:GetTargets()) end,
  })
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_PHASE_BEGINS, range = LOCATION_SZONE,
    condition = function(e, p) return aux.OwnPhase(PHASE_END)(e, p) and not Duel.Has(function(m) return m:IsFaceup() and m:IsSetCard(0x1D3) end, p, LOCATION_MZONE) end,
    operation = function() Duel.SendToGrave(c) end,
  })
end
