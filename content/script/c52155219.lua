-- Cinderkin round the Grate
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Searches(function(m) return m:IsMonster() and m:IsSetCard(0x204) end)))
end
