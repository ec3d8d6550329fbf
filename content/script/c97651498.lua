-- Chandler's Stub
local s = GetID()

function s.isLit(m) return m:IsFaceup() and m:IsAttribute(ATTRIBUTE_LIGHT) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND | LOCATION_GRAVE, count = 1, key = 1, condition = aux.NOT(aux.Exists(s.isLit, LOCATION_MZONE)),
  })
end
