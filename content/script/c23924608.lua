-- Grit in Both Eyes
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Destroys(nil, 0, LOCATION_SPELLTRAP, 2)))
end
