-- Duskplume Heckler
local s = GetID()

function s.operation(e)
  for m in e:GetTargets():Each() do
    aux.Change(m, EFFECT_ADD_ATTACK, -1000)
    aux.Change(m, EFFECT_ADD_DEFENSE, -1000)
  end
end

function s.initial_effect(c)
  aux.AddDuskplumeWay(c)
  c:RegisterEffect(Effect.Ignition{count = 1, target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE, 1, 1, SELECT_FACEUP), operation = s.operation})
end
