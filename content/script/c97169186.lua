-- Loose Scree
local s = GetID()

function s.hasDefense(m) return m:IsFaceup() and not m:IsType(TYPE_LINK) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DESTROY, possible = aux.Exists(s.hasDefense, 0, LOCATION_MZONE),
    operation = function(_, p)
      local strongest = Duel.Find(s.hasDefense, p, 0, LOCATION_MZONE):Highest(Card.GetDefense)
      if #strongest > 1 then strongest = Duel.SelectFrom(p, strongest, 1, 1, SELECT_DESTROY) end
      Duel.Destroy(strongest)
    end,
  })
end
