-- Slates off the Roof
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({cost = aux.ShuffleBackCost(aux.IsWindMonster, LOCATION_GRAVE, 2)}, aux.Destroys(nil, LOCATION_ONFIELD, LOCATION_ONFIELD)))
end
