-- Loose Scree
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, possible = aux.Exists(Card.IsFaceup, 0, LOCATION_MZONE),
    operation = function(_, p)
      local strongest = Duel.Find(Card.IsFaceup, p, 0, LOCATION_MZONE):Highest(Card.GetDefense)
      if #strongest > 1 then strongest = Duel.SelectFrom(p, strongest, 1, 1, SELECT_DESTROY) end
      Duel.Destroy(strongest)
    end,
  })
end
