-- Pallbearer in Squeaking Shoes
local s = GetID()

function s.isDark(m) return m:IsFaceup() and m:IsAttribute(ATTRIBUTE_DARK) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 2, condition = aux.Exists(s.isDark, LOCATION_MZONE),
  })
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, count = 1, key = 1, cost = aux.BanishSelf}, aux.Searches(aux.IsPallbearerGear)))
end
