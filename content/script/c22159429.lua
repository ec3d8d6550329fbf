-- Japeling Encore
local s = GetID()

function s.isJapeling(m) return m:IsMonster() and m:IsSetCard(0x8D) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({}, aux.Revives(s.isJapeling)))
  c:RegisterEffect(Effect.Ignition({count = 1}, aux.Summons(s.isJapeling, LOCATION_HAND)))
end
