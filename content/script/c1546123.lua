-- Ferroserp Express, No Stops
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsFusionCode(70095154) or m:IsFusionSetCard(0x1242) end, 3)
  aux.AddContactFusionProcedure(c)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE})
end
