-- Edgeaura Snapped at the Hilt
local s = GetID()

function s.initial_effect(c)
  local target = aux.TargetPair(function(m) return m:IsFaceup() and aux.IsWyrm(m) end, nil, SELECT_DESTROY, 2)
  c:RegisterEffect(Effect.Activation({count = 1, countsNegated = true, key = 1, target = target}, aux.Destroys(nil, LOCATION_MZONE, LOCATION_ONFIELD)))
  c:RegisterEffect(Effect.Trigger({event = EVENT_BANISHED, desc = 1, count = 1, key = 2}, aux.MakesGlint()))
end
