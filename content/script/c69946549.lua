-- Sundew That Sympathizes
local s = GetID()

function s.embrace(e)
  local target = e:GetTargets():First()
  if target and e:IsRelated(e:GetHandler()) then aux.NegateBeside(e:GetHandler(), target) end
end

function s.initial_effect(c)
  aux.AddFusionProcFun2(c, function(m) return m:IsType(TYPE_FUSION) end, function(m) return m:IsAttribute(ATTRIBUTE_DARK) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    count = 1, category = CATEGORY_NEGATE, target = aux.Target(aux.CanBeNegated, 0, LOCATION_MZONE, 1, 1, SELECT_FACEUP), operation = s.embrace,
  })
end
