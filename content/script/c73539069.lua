-- Drake Curled in the Flue
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsRace(RACE_DRAGON) and m:GetLevel() > 0 and m:IsLevelBelow(4) end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_ADD_ATTACK, value = 300, targetRange = POINTED_AT})
end
