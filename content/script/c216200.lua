-- Glasswright Hourglass
local s, id = GetID()

function s.initial_effect(c)
  aux.AddXyzProcedure(c, nil, 4, 2)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    desc = 2, count = 1, category = CATEGORY_TO_DECK | CATEGORY_FROM_GRAVE, cost = aux.DetachCost(1),
    target = aux.Target(nil, LOCATION_GRAVE, LOCATION_GRAVE, 1, 1, SELECT_TO_DECK),
    operation = function(e, p)
      local card = e:GetTargets():First()
      if not card then return end
      local place = card:IsType(TYPES_EXTRA_DECK) and 1 or Duel.SelectOption(p, aux.Stringid(id, 0), aux.Stringid(id, 1))
      Duel.SendToDeck(card, place == 1 and SEQ_DECKTOP or SEQ_DECKBOTTOM)
    end,
  })
end
