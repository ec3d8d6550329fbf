-- Starwright Lens-Polisher
local s = GetID()

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  c:RegisterEffect(Effect.Continuous{
    code = EFFECT_ADD_ATTACK, range = LOCATION_PZONE, targetRange = {LOCATION_MZONE, 0}, filter = function(m) return m:IsSetCard(0x1D6) end, value = 300,
  })
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_SPECIAL_SUMMONED, must = true, count = 1, key = 1, condition = aux.WasSummonedBy(REASON_PENDULUM),
  }, aux.TakesAttack()))
end
