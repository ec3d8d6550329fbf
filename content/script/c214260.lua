-- Spring Tide in the Nave
local s = GetID()

function s.isRinger(m) return m:IsFaceup() and m:IsSetCard(0x1D3) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, range = LOCATION_SZONE, category = CATEGORY_TO_HAND, filter = function(m) return m:IsSummonType(REASON_RITUAL) end,
    target = aux.Target(nil, 0, LOCATION_ONFIELD, 1, 1, SELECT_RETURN_TO_HAND),
    operation = function(e) Duel.SendToHand(e:GetTargets()) end,
  })
  c:RegisterEffect(Effect.Watcher{
    event = {EVENT_PHASE_BEGINS, EVENT_CHAIN_SOLVED, EVENT_CONTROL_CHANGED}, any = true, seesEarlier = true, range = LOCATION_SZONE,
    condition = function(_, p) return Duel.GetPhase() == PHASE_END and Duel.GetTurnPlayer() == p and not Duel.Has(s.isRinger, p, LOCATION_MZONE) end,
    operation = function() Duel.SendToGrave(c) end,
  })
end
