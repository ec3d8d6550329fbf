-- Cinderling Coal-Carrier
local s = GetID()

function s.filter(card) return card:IsTrap() and not card:IsType(TYPE_CONTINUOUS | TYPE_COUNTER) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_FLIPPED},
    canMiss = true, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, possible = aux.Exists(s.filter, LOCATION_DECK),
    operation = function(_, p) aux.Search(p, s.filter) end,
  })
end
