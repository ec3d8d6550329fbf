-- Five o'Clock Collision
local s = GetID()

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsLevelAbove(4) end, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, category = CATEGORY_DESTROY, condition = function() return c:IsPreviousLocation(LOCATION_OVERLAY) end,
    target = aux.Target(nil, 0, LOCATION_ONFIELD, 1, 1, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
