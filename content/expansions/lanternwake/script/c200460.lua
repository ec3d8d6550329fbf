-- Lanternwake Snuffer
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_BANISHED, count = 1, key = 1, category = CATEGORY_DESTROY, target = aux.Target(nil, 0, LOCATION_SZONE, 1, 1, SELECT_DESTROY),
    operation = function(e) Duel.Destroy(e:GetTargets()) end,
  })
end
