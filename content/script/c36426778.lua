-- Pallbearer in Squeaking Shoes
local s = GetID()

function s.isDark(m) return m:IsFaceup() and m:IsAttribute(ATTRIBUTE_DARK) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 2, condition = function(_, p) return Duel.HasRoomFor(c, p) and Duel.Has(s.isDark, p, LOCATION_MZONE) end,
  })
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, count = 1, key = 1, cost = aux.BanishSelf}, aux.Searches(aux.IsPallbearerGear)))
end
