-- Aeonward Gloam, Hour of Crows
local s = GetID()

function s.initial_effect(c)
  aux.AddAeonward(c, CATEGORY_BANISH | CATEGORY_FROM_GRAVE | CATEGORY_DRAW, function(_, p)
    if Duel.Banish(Duel.Select(SELECT_BANISH, p, nil, 0, LOCATION_GRAVE)) > 0 then Duel.Draw(p, 1) end
  end)
end
