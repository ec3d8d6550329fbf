-- Hamlet off the Map
local s = GetID()

function s.isLocal(m) return m:IsFaceup() and m:IsRace(RACE_SPELL_CASTER) end

function s.isHidden(_, p) return Duel.Has(s.isLocal, p, LOCATION_MZONE) and not Duel.Has(s.isLocal, p, 0, LOCATION_MZONE) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_ACTIVATE, targetRange = {0, 1}, condition = s.isHidden, filter = Card.IsSpell})
end
