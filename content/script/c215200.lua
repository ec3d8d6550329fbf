-- Moorwatch Night Round
local s = GetID()

function s.isNormal(m) return m:IsType(TYPE_NORMAL) end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLinkRace(RACE_WARRIOR) end, 2, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, targetRange = POINTED_AT, filter = s.isNormal, value = 800})
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_EFFECT, targetRange = POINTED_AT, filter = s.isNormal})
end
