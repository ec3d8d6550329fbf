-- Calcurion Divisor
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE, 1, 1, SELECT_FACEUP),
    operation = function(e)
      for halved in e:GetTargets():Each() do aux.Change(halved, EFFECT_ADD_ATTACK, -(halved:GetAttack() // 2)) end
    end,
  })
end
