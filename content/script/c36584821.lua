-- Imp of Lost Property
local s = GetID()

function s.value(m) return 400 * Duel.CountCards(m:GetControler(), LOCATION_REMOVED) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = s.value})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_DEFENSE, value = s.value})
end
