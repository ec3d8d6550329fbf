-- The Sorting Office
local s = GetID()

function s.isFalcryne(m) return m:IsSetCard(0x19D) and m:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, 0}, filter = s.isFalcryne, value = 300})
  c:RegisterEffect(Effect.Ignition({count = 1, cost = aux.DiscardCost()}, aux.Searches(s.isFalcryne)))
end
