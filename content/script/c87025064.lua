-- Crack in the Tarn Ice
local s = GetID()

function s.isPale(m) return m:IsRace(RACE_DRAGON) and m:IsAttribute(ATTRIBUTE_LIGHT) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Revives(s.isPale)))
end
