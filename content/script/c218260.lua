-- Spring Cleaning in the Crypt
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_FROM_DECK | CATEGORY_FROM_GRAVE,
    condition = function(_, p) return Duel.CountCards(p, LOCATION_GRAVE) >= 15 and Duel.CountCards(p, 0, LOCATION_GRAVE) >= 15 end,
    operation = function() for player = 0, 1 do Duel.ExchangeDeckAndGrave(player) end end,
  })
end
