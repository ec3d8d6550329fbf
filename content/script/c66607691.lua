-- Found in the Sidings
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Searches(function(m) return m:IsSetCard(0x1242) end)))
end
