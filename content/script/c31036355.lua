-- Left on the Neighbour's Step
local s = GetID()

function s.operation(e, p)
  local gift = e:GetTargets():First()
  if not gift then return end
  if not Duel.TakeControl(gift, 1 - p) then return end
  Duel.ChangePosition(gift, POS_FACEUP_DEFENSE)
  local thanks = Duel.Select(SELECT_CONTROL, 1 - p, nil, LOCATION_MZONE, 0, 1, 1, gift):First()
  if thanks then Duel.TakeControl(thanks, p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    possible = function(e, p) return aux.HasZone(e, 1 - p) end,
    target = aux.Target(function(m) return m:IsFaceup() and not m:IsType(TYPE_LINK) end, LOCATION_MZONE, 0, 1, 1, SELECT_CONTROL), operation = s.operation,
  })
end
