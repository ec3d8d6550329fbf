-- Ask the Way to the Fair
local s = GetID()

function s.filter(c) return c:IsSpell() and c:IsType(TYPE_FIELD) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Searches(s.filter)))
end
