-- Storm with Two Mouths
local s, id = GetID()

function s.target(e, p)
  e:SetLabel(aux.SelectEffect(p,
    {Duel.Has(Card.IsAttackPos, p, 0, LOCATION_MZONE), aux.Stringid(id, 0)},
    {Duel.CountCards(p, 0, LOCATION_SPELLTRAP) > 0, aux.Stringid(id, 1)}))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    desc = 2, count = 1, key = 1, category = CATEGORY_DESTROY,
    condition = function(_, p) return not Duel.Has(Card.IsFaceup, p, LOCATION_ONFIELD) end,
    possible = function(_, p) return Duel.Has(Card.IsAttackPos, p, 0, LOCATION_MZONE) or Duel.CountCards(p, 0, LOCATION_SPELLTRAP) > 0 end,
    target = s.target,
    operation = function(e, p)
      if e:GetLabel() == 1 then Duel.Destroy(Duel.Find(Card.IsAttackPos, p, 0, LOCATION_MZONE))
      else Duel.Destroy(Duel.GetCards(p, 0, LOCATION_SPELLTRAP)) end
    end,
  })
end
