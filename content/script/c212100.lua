-- Hollow Vigil Widow
local s = GetID()

function s.filter(c) return c:IsSetCard(0x1D5) and not c:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_BANISHED, count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, possible = aux.Exists(s.filter, LOCATION_DECK),
    operation = function(_, p) aux.Search(p, s.filter) end,
  })
end
