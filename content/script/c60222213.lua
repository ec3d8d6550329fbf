-- Aeonward Gloam, Hour of Crows
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, {
    category = CATEGORY_BANISH | CATEGORY_FROM_GRAVE | CATEGORY_DRAW, draws = 1, possible = aux.Exists(Card.IsAbleToRemove, 0, LOCATION_GRAVE),
    operation = function(_, p)
      if Duel.Banish(Duel.Select(SELECT_BANISH, p, Card.IsAbleToRemove, 0, LOCATION_GRAVE)) > 0 then Duel.Draw(p, 1) end
    end,
  })
end
