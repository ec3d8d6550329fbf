-- Radiantor Cold Wash
local s = GetID()

function s.filter(m) return m:IsLevel(4) and aux.IsRadiantorMonster(m) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Then(aux.Searches(s.filter), aux.Mills(3))))
end
