-- Three for a Funeral
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({condition = aux.Exists(aux.IsFaceupDuskplume, LOCATION_MZONE, 0, 3)}, aux.DestroysAll(nil, 0, LOCATION_SPELLTRAP)))
end
