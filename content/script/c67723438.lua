-- Veyrn Two Fingers and a Breath
local s = GetID()

function s.filter(m) return aux.IsVeyrn(m) and m:IsLevelBelow(3) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({count = 1, key = 1}, aux.Summons(s.filter, LOCATION_HAND | LOCATION_DECK)))
end
