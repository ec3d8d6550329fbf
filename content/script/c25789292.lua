-- Words Blown Away
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Negates(nil, 0, LOCATION_MZONE)))
end
