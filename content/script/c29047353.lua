-- Duckweed Wall to Wall
local s = GetID()

function s.isAqua(m) return m:IsRace(RACE_AQUA) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 300, targetRange = {LOCATION_MZONE, 0}, filter = s.isAqua})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_DEFENSE, value = 600, targetRange = {LOCATION_MZONE, 0}, filter = s.isAqua})
  c:RegisterEffect(Effect.Ignition({range = LOCATION_GRAVE, desc = 1, cost = aux.BanishSelf}, aux.Revives(s.isAqua)))
end
