-- Aerolance Above the Weather
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    condition = aux.HasEmptyMainZones, target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    operation = function(e, p) aux.Shield(e:GetTargets(), EFFECT_UNAFFECTED, p) end,
  })
end
