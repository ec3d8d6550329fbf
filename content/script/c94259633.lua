-- Eye in the Knothole
local s = GetID()

function s.operation(e)
  local seen = e:GetTargets():First()
  local attack = seen and seen:GetAttack()
  if seen and Duel.Banish(seen) > 0 and e:IsRelated(e:GetHandler()) then aux.Change(e:GetHandler(), EFFECT_ADD_ATTACK, attack, RESET_LEAVE) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsLevel(1) and not m:IsToken() end, 1, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition({
    count = 1, key = 1, operation = s.operation,
  }, aux.Banishes(function(m) return m:IsFaceup() and m:IsPointedAtBy(c) end, 0, LOCATION_MZONE)))
end
