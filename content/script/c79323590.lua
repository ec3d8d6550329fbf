-- The Hearth Remembers
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DAMAGE | CATEGORY_DRAW,
    operation = function(_, p)
      Duel.Damage(1 - p, 700)
      if Duel.Has(Card.IsTrap, p, LOCATION_GRAVE, 0, 3) then Duel.Draw(p, 1) end
    end,
  })
end
