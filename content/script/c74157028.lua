-- Ferroserp Double-Header
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsFusionCode(70095154) or m:IsFusionSetCard(0x1242) end, 2)
  aux.AddContactFusionProcedure(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_EXTRA_ATTACKS, value = 1})
end
