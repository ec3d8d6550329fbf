-- Umbravoke Bookworm
local s = GetID()

function s.isReader(m) return m:IsRace(RACE_SPELL_CASTER) and m:IsAttribute(ATTRIBUTE_DARK) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return s.isReader(m) and m:GetLevel() > 0 and m:IsLevelBelow(4) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = {LOCATION_MZONE, 0}, filter = s.isReader, value = 400})
end
