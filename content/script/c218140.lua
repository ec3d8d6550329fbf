-- Lend Me Your Ox
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    possible = aux.HasZone, target = aux.Target(function(m) return m:IsFaceup() and m:IsAttackBelow(2000) end, 0, LOCATION_MZONE, 1, 1, SELECT_CONTROL),
    operation = function(e, p)
      local ox = e:GetTargets():First()
      if ox and aux.Borrow(ox, p) then aux.Change(ox, EFFECT_CANNOT_BE_RELEASED) end
    end,
  })
end
