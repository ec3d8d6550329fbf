-- Loudest Man at the Fair
local s = GetID()

function s.isQuieter(m)
  return m:IsFacedown() or Duel.Has(function(other) return other:IsFaceup() and other:GetAttack() > m:GetAttack() end, m:GetControler(), LOCATION_MZONE)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_ATTACKED, targetRange = {LOCATION_MZONE, 0}, filter = s.isQuieter})
end
