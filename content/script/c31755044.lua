-- Beastclock Hare
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick({range = LOCATION_HAND | LOCATION_MZONE}, aux.AttachesItself(aux.IsBeastclockXyz)))
end
