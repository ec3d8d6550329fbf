-- Two Sides of a Warm Coin
local s, id = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    desc = 2, target = function(e, p)
      e:SetLabel(Duel.SelectOption(p, aux.Stringid(id, 0), aux.Stringid(id, 1)))
      if e:GetLabel() == 2 then e:AddCategory(CATEGORY_DAMAGE) end
    end,
    operation = function(e, p)
      if e:GetLabel() == 1 then Duel.Recover(p, 1200) else Duel.Damage(1 - p, 800) end
    end,
  })
end
