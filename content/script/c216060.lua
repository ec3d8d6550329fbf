-- Glasswright Windowpane Knight
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_DAMAGE_STEP_ENDS, any = true, range = LOCATION_MZONE, must = true, category = CATEGORY_DESTROY,
    condition = function(e) return e:GetEventValue() == 1 and (Duel.GetAttacker() == c or Duel.GetAttackTarget() == c) end,
    operation = function() Duel.Destroy(c) end,
  })
end
