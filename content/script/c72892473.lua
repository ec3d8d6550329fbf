-- Stirring Up the Bottom
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK | CATEGORY_DRAW, possible = aux.Exists(nil, LOCATION_DECK, 0, 3),
    operation = function(_, p) if #aux.Mill(p, 2) > 0 then Duel.Draw(p, 1) end end,
  })
end
