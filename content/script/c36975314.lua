-- Boots Full of Water
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    damageStep = true, target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE, 1, 1, SELECT_FACEUP),
    operation = function(e) for m in e:GetTargets():Each() do aux.Change(m, EFFECT_SET_ATTACK, 0, RESET_LEAVE) end end,
  })
end
