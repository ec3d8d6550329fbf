-- Hollow Vigil Halberdier
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, count = 1, key = 1,
    condition = function(_, p) return Duel.Has(Card.IsSetCard, p, LOCATION_GRAVE, 0, 3, nil, 0x1D5) end,
  })
end
