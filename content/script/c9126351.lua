-- Bogleap with a Suitcase
local s = GetID()

function s.filter(m) return m:IsSetCard(0x1DE) and m:IsMonster() end

function s.initial_effect(c)
  local price = aux.DiscardCost(Card.IsMonster)
  c:RegisterEffect(Effect.Procedure{
    range = LOCATION_HAND, condition = function(e, p) return Duel.HasRoomFor(c, p) and price.can(e, p) end, cost = price.act,
  })
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIP_SUMMONED, EVENT_SPECIAL_SUMMONED},
    canMiss = true, count = 1, key = 1, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK, possible = aux.Exists(s.filter, LOCATION_DECK),
    operation = function(_, p)
      Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, s.filter, LOCATION_DECK, 0))
      Duel.ShuffleDeck(p)
    end,
  })
end
