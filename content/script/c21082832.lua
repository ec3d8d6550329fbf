-- Last Year's Snow
local s = GetID()

function s.isGrown(m) return m:IsRace(RACE_DRAGON) and m:IsLevel(8) end

function s.initial_effect(c)
  aux.AddSummonSpell(c, {kind = REASON_RITUAL, own = LOCATION_HAND | LOCATION_GRAVE, material = s.isGrown, exact = true, most = 1})
end
