-- Call for the Band
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Searches(function(m) return m:IsSetCard(0x12A) end)))
end
