-- The Hearth Remembers
local s = GetID()

function s.draws(_, p) return Duel.Has(Card.IsTrap, p, LOCATION_GRAVE, 0, 3) and 1 or 0 end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DAMAGE | CATEGORY_DRAW, draws = s.draws,
    operation = function(e, p)
      Duel.Damage(1 - p, 700)
      Duel.Draw(p, s.draws(e, p))
    end,
  })
end
