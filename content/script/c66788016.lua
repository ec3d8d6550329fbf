-- Boots off at the Door
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, possible = aux.Exists(Card.IsFaceup, 0, LOCATION_MZONE),
    operation = function(_, p)
      local weakest = Duel.Find(Card.IsFaceup, p, 0, LOCATION_MZONE):Highest(function(m) return -m:GetAttack() end)
      if #weakest > 1 then weakest = Duel.SelectFrom(p, weakest, 1, 1, SELECT_DESTROY) end
      Duel.Destroy(weakest)
    end,
  })
end
