-- Owlet Counting Visitors
local s = GetID()

function s.operation(_, p)
  Duel.RegisterEffect(Effect.Watcher{
    event = EVENT_SPECIAL_SUMMONED, reset = RESET_PHASE + PHASE_END, operation = function() Duel.Draw(p, 1) end,
    filter = function(m) return m:IsSummonPlayer(1 - p) and m:IsPreviousLocation(LOCATION_DECK | LOCATION_EXTRA) end,
  }, p)
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_DRAW, cost = aux.DiscardSelf,
    condition = function(_, p) return Duel.CountCards(p, LOCATION_ONFIELD) == 0 end,
    operation = s.operation,
  })
end
