-- Bring Your Own Fireworks
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY | CATEGORY_DAMAGE, target = aux.Target(Card.IsFaceup, 0, LOCATION_MZONE, 1, 1, SELECT_DESTROY),
    operation = function(e, p)
      local rocket = e:GetTargets():First()
      local heat = rocket and rocket:GetAttack() or 0
      if not rocket or Duel.Destroy(rocket) == 0 then return end
      Duel.Damage(1 - p, heat)
      Duel.Damage(p, heat)
    end,
  })
end
