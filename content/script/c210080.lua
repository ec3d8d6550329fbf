-- Falcryne Envoy
local s = GetID()

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_SPECIAL_SUMMONED, count = 1, key = 1, draws = 1, category = CATEGORY_DRAW, condition = function() return c:IsPreviousLocation(LOCATION_GRAVE) end,
    operation = function(_, p)
      if Duel.Draw(p, 1) > 0 then Duel.Discard(Duel.Select(SELECT_DISCARD, p, nil, LOCATION_HAND, 0)) end
    end,
  })
end
