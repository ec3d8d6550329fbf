-- Radiantor Reveille
local s = GetID()

function s.filter(m) return m:IsMonster() and m:IsLevelBelow(4) and m:IsSetCard(0x1E1) end

function s.operation(_, p)
  if #aux.Mill(p, 3) > 0 then aux.Search(p, s.filter) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({condition = aux.Exists(nil, LOCATION_DECK, 0, 4), operation = s.operation}, aux.Searches(s.filter)))
end
