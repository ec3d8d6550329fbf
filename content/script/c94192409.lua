-- Peat Takes the Careless
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Banishes(nil, 0, LOCATION_MZONE)))
end
