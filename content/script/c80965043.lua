-- Calcurion Factor
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, target = aux.Target(Card.IsFaceup, LOCATION_MZONE, 0, 1, 1, SELECT_FACEUP),
    operation = function(e) aux.Change(e:GetTargets(), EFFECT_ADD_ATTACK, 1000) end,
  })
end
