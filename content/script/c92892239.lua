-- Twin Gatecrasher
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsAttribute(ATTRIBUTE_DARK) and m:IsRace(RACE_DRAGON) end, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    count = 1, key = 1, category = CATEGORY_DESTROY,
    target = aux.TargetPair(function(m) return m:IsLocation(LOCATION_MZONE) end, nil, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
