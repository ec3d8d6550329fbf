-- Radiantor Pedlar
local s = GetID()

function s.trade(_, p)
  if Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, nil, LOCATION_HAND, 0)) > 0 then Duel.Draw(p, 1) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger({
    event = EVENT_NORMAL_SUMMONED, canMiss = true, draws = 1, desc = TEXT_ALWAYS_ASK, condition = aux.Exists(nil, LOCATION_HAND), operation = s.trade,
  }, aux.Draws(1)))
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK, possible = aux.Exists(nil, LOCATION_DECK, 0, 2),
    operation = function(_, p) aux.Mill(p, 2) end,
  })
end
