-- Starwright Apprentice on the Third Rung
local s = GetID()

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_DEFENSE, range = LOCATION_PZONE, targetRange = {LOCATION_MZONE, 0}, filter = function(m) return m:IsSetCard(0x1D6) end, value = 200,
  })
end
