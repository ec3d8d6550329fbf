-- Surveyor of Unlevel Ground
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLinkType(TYPE_EFFECT) end, 2, 3)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_TARGET, from = function(source) return source:IsType(TYPE_SPELL | TYPE_TRAP) end})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE, targetRange = POINTED_AT})
end
