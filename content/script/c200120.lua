-- Glasswright Foreman Dorrel
local s, id = GetID()

function s.filter(c) return c:IsSetCard(0x1DA) and c:IsMonster() and not c:IsCode(id) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, canMiss = true, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    possible = aux.Exists(s.filter, LOCATION_DECK),
    operation = function(_, p) aux.Search(p, s.filter) end,
  })
end
