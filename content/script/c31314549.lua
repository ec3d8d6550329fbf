-- Dovecote Squab
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1,
    condition = aux.Exists(function(m) return m:IsFaceup() and m:IsType(TYPE_XYZ) end, LOCATION_MZONE),
  })
end
