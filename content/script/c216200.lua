-- Glasswright Hourglass
local s, id = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_TO_DECK | CATEGORY_FROM_GRAVE, cost = aux.DetachCost(1),
    target = aux.Target(nil, LOCATION_GRAVE, LOCATION_GRAVE, 1, 1, SELECT_TO_DECK),
    operation = function(e, p)
      local place = Duel.SelectOption(p, aux.Stringid(id, 0), aux.Stringid(id, 1))
      Duel.SendToDeck(e:GetTargets(), place == 1 and SEQ_DECKTOP or SEQ_DECKBOTTOM)
    end,
  })
end
