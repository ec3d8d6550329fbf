-- Starwright Nail-Sorter
local s = GetID()

function s.initial_effect(c)
  aux.EnablePendulumAttribute(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_PZONE, count = 1, draws = 1, category = CATEGORY_DRAW, cost = aux.DiscardCost(function(card) return card:IsSetCard(0x1D6) end),
    operation = function(_, p) Duel.Draw(p, 1) end,
  })
  c:RegisterEffect(Effect.Trigger{
    desc = 1, event = EVENT_SPECIAL_SUMMONED, draws = 1, category = CATEGORY_DRAW,
    operation = function(_, p)
      if Duel.Draw(p, 1) > 0 then Duel.SendToDeck(Duel.Select(SELECT_TO_DECK, p, nil, LOCATION_HAND, 0), SEQ_DECKTOP) end
    end,
  })
end
