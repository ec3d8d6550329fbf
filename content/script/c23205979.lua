-- Patient Cinderling
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Continuous{code = EFFECT_CANNOT_BE_DESTROYED_BY_BATTLE})
  c:RegisterEffect(Effect.Watcher{
    event = EVENT_BECAME_TARGET, range = LOCATION_MZONE,
    operation = function(e) Duel.Destroy(e:GetHandler()) end,
  })
end
