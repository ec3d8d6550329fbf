-- Moorwatch Captain Yarrow, First over the Stile
local s = GetID()

s.filter = aux.CanSummon(function(m) return m:IsSetCard(0x1D8) and m:IsType(TYPE_NORMAL) end)

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Continuous{code = EFFECT_PIERCES_DEFENSE})
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DESTROYED_IN_BATTLE, canMiss = true, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE, possible = aux.Exists(s.filter, LOCATION_GRAVE),
    operation = function(_, p) aux.SummonFrom(p, s.filter, LOCATION_GRAVE, 1, 1, POS_FACEUP_DEFENSE) end,
  })
end
