-- Scalvard Pit Whelp
local s = GetID()

function s.isDragon(m) return m:IsRace(RACE_DRAGON) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = function() return 200 * #Duel.Find(s.isDragon, c:GetControler(), LOCATION_GRAVE) end})
end
