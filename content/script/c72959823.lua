-- Five o'Clock Collision
local s = GetID()

-- It is not if the monster above it has left the field.
function s.wasDetached(e) return e:GetHandler():IsPreviousLocation(LOCATION_OVERLAY) and not e:GetHandler():IsReason(REASON_LOST_TARGET) end

function s.initial_effect(c)
  aux.AddFusionProcFunRep(c, function(m) return m:IsLevelAbove(4) end, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SENT_TO_GRAVE, category = CATEGORY_DESTROY, condition = s.wasDetached,
    target = aux.Target(nil, 0, LOCATION_ONFIELD, 1, 1, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
