-- Aerolance Above the Weather
local s = GetID()

function s.operation(e, p)
  for m in e:GetTargets():Each() do
    m:RegisterEffect(Effect.Continuous{code = EFFECT_UNAFFECTED, from = aux.FromOpponentOf(p), reset = RESET_PHASE + PHASE_END})
  end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    condition = aux.HasEmptyMainZones, target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP), operation = s.operation,
  })
end
