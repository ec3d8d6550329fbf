-- Tessel Pavement
local s = GetID()

function s.isCyberse(m) return m:IsRace(RACE_CYBERSE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 300, targetRange = {LOCATION_MZONE, 0}, filter = s.isCyberse})
  c:RegisterEffect(Effect.Ignition({count = 1}, aux.Banishes(Card.IsMonster, 0, LOCATION_GRAVE)))
end
