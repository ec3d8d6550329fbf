-- Borrowed without Asking
local s = GetID()

function s.operation(e, p)
  local m = e:GetTargets():First()
  if m and aux.Borrow(m, p) then aux.Change(m, EFFECT_CANNOT_ATTACK) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{possible = aux.HasZone, target = aux.Target(nil, 0, LOCATION_MZONE, 1, 1, SELECT_CONTROL), operation = s.operation})
end
