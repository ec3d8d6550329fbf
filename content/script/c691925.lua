-- Radiantor Cold Wash
local s = GetID()

function s.filter(m) return m:IsLevel(4) and aux.IsRadiantorMonster(m) end

function s.operation(_, p)
  if #aux.Search(p, s.filter) > 0 then aux.Mill(p, 3) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({operation = s.operation}, aux.Searches(s.filter)))
end
