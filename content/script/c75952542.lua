-- The Moor at Midnight
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    target = function(e, p)
      e.isTarget = Card.IsFaceup
      local pool = Duel.Find(function(m) return m:IsFaceup() and m:IsCanBeEffectTarget() end, p, 0, LOCATION_MZONE)
      if #pool > 0 then e:SetTargets(Duel.SelectFrom(p, pool, 1, 1, SELECT_CONTROL, true)) end
    end,
    operation = function(e, p)
      local guest = e:GetTargets():First()
      if guest and aux.Borrow(guest, p) then aux.Change(guest, EFFECT_CANNOT_ATTACK) end
    end,
  })
end
