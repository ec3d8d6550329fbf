-- Edgeaura Unsheathing
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Searches(function(m) return m:IsSetCard(0x16B) and m:IsMonster() end)))
end
