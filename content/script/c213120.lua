-- Starwright's Cat on the Ridgepole
local s = GetID()

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, range = LOCATION_PZONE, targetRange = {LOCATION_PZONE, 0}, filter = function(card) return card ~= c end,
  })
end
