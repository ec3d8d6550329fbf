-- Everybody Out
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_TO_HAND, possible = aux.Exists(nil, 0, LOCATION_MZONE),
    operation = function(_, p) Duel.SendToHand(Duel.GetCards(p, LOCATION_MZONE, LOCATION_MZONE)) end,
  })
end
