-- Gargantar Egg, Still Warm
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsFusionSetCard(0x1D7) and m:IsMonster() end, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_MATERIAL})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_STEP_BEGINS, any = true, range = LOCATION_MZONE, must = true, category = CATEGORY_BANISH,
    condition = function(e) return aux.FoeOf(e:GetHandler()) ~= nil end,
    operation = function(e) Duel.Banish(aux.FoeOf(e:GetHandler())) end,
  })
end
