-- A Shove in the Back
local s = GetID()

function s.shove(_, p)
  local pushed = Duel.Find(function(m) return not m:IsType(TYPE_LINK) end, p, 0, LOCATION_MZONE)
  Duel.ChangePosition(pushed, POS_FACEUP_DEFENSE)
  for m in pushed:Each() do aux.Change(m, EFFECT_CANNOT_CHANGE_POSITION) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIP_SUMMONED, EVENT_SPECIAL_SUMMONED, EVENT_ATTACK_DECLARED},
    condition = function(e, p) return e:GetEventReasonPlayer() ~= p end, operation = s.shove,
  })
end
