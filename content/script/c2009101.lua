-- Duskplume Heckler
local s = GetID()

function s.heckle(m)
  aux.Change(m, EFFECT_ADD_ATTACK, -1000)
  aux.Change(m, EFFECT_ADD_DEFENSE, -1000)
end

function s.initial_effect(c)
  aux.AddDuskplumeWay(c)
  c:RegisterEffect(Effect.Ignition({count = 1}, aux.Weakens(s.heckle, aux.HasAttackOrDefense)))
end
