-- Only Resting
local s = GetID()

function s.isWarden(m) return m:IsSetCard(0x273) and m:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Revives(s.isWarden)))
end
