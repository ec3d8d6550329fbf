-- Thornwick Magpie
local s, id = GetID()

function s.filter(card) return card:IsSetCard(0x1D4) and not card:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    range = LOCATION_HAND, count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    cost = aux.DiscardSelf, possible = aux.Exists(s.filter, LOCATION_DECK),
    operation = function(_, p) aux.Search(p, s.filter) end,
  })
end
