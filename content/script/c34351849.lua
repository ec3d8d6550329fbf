-- A Shove in the Back
local s = GetID()

function s.canTip(m) return not m:IsType(TYPE_LINK) end

function s.shove(_, p)
  local pushed = Duel.Find(s.canTip, p, 0, LOCATION_MZONE)
  Duel.ChangePosition(pushed, POS_FACEUP_DEFENSE)
  for m in pushed:Each() do aux.Change(m, EFFECT_CANNOT_CHANGE_POSITION) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIP_SUMMONED, EVENT_SPECIAL_SUMMONED, EVENT_ATTACK_DECLARED},
    condition = function(e, p) return e:GetEventReasonPlayer() ~= p end,
    possible = aux.Exists(s.canTip, 0, LOCATION_MZONE), operation = s.shove,
  })
end
