-- Starwright Plumb-Line
local s = GetID()

function s.canTurn(m) return m:IsFaceup() and not m:IsType(TYPE_LINK) end

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_PZONE, count = 1, target = aux.Target(s.canTurn, 0, LOCATION_MZONE, 1, 1, SELECT_POSITION),
    operation = function(e) Duel.ChangePosition(e:GetTargets()) end,
  })
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_USED_AS_MATERIAL, condition = function() return c:IsReason(REASON_SYNCHRO) and c:GetReasonCard():IsSetCard(0x1D6) end,
    operation = function() Duel.PlaceScale(c) end,
  })
end
