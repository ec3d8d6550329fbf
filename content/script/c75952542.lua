-- The Moor at Midnight
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    target = function(e, p)
      local pool = Duel.Find(aux.AND(Card.IsFaceup, Card.IsCanBeEffectTarget), p, 0, LOCATION_MZONE)
      if #pool > 0 then e:AddTargets(Duel.SelectFrom(p, pool, 1, 1, SELECT_CONTROL, true), Card.IsFaceup) end
    end,
    operation = function(e, p)
      local guest = e:GetTargets():First()
      if guest and aux.Borrow(guest, p) then aux.Change(guest, EFFECT_CANNOT_ATTACK) end
    end,
  })
end
