-- Bargain after Dusk
local s = GetID()

function s.isDark(c) return c:IsMonster() and c:IsAttribute(ATTRIBUTE_DARK) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_DRAW | CATEGORY_BANISH,
    draws = 2,
    operation = function(_, p)
      Duel.Draw(p, 2)
      if Duel.Has(s.isDark, p, LOCATION_HAND) then Duel.Banish(Duel.Select(SELECT_BANISH, p, s.isDark, LOCATION_HAND, 0))
      else Duel.SendToGrave(Duel.GetCards(p, LOCATION_HAND)) end
    end,
  })
end
