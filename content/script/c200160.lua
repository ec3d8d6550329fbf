-- Glasswright Prism Twins
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsFusionSetCard(0x1DA) and m:IsMonster() end, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_EXTRA_ATTACKS, value = 1})
end
