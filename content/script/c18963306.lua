-- Pallidrake Glare off the Snow
local s = GetID()

function s.dazzle(e, p)
  local m = e:GetTargets():First()
  if m and aux.Borrow(m, p) then aux.Change(m, EFFECT_NEGATED, nil, nil, function() return Duel.GetPhase() ~= PHASE_END end) end
end

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 8, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, cost = aux.DetachCost(1), possible = aux.HasZone, target = aux.Target(nil, 0, LOCATION_MZONE, 1, 1, SELECT_CONTROL), operation = s.dazzle,
  })
end
