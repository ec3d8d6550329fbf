-- Aerolance Grapnel
local s, id = GetID()

function s.operation(e, p)
  local caught = e:GetTargets():First()
  if aux.Change(caught, EFFECT_NEGATED) == 0 then return end
  if aux.HasFullTanks(p) and aux.HasZone(e, p) and Duel.SelectYesNo(p, aux.Stringid(id, 0)) then aux.Borrow(caught, p) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({condition = aux.HasEmptyMainZones, operation = s.operation}, aux.Negates(nil, 0, LOCATION_MZONE)))
end
