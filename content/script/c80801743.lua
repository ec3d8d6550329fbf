-- Fetterless Again by Morning
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Revives(function(m) return m:IsSetCard(0x130) end)))
end
