-- Tidebell Bellboy
local s = GetID()

function s.filter(card) return card:IsType(TYPE_RITUAL) and (card:IsSpell() or card:IsSetCard(0x1D3)) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = EVENT_NORMAL_SUMMONED, canMiss = true, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, possible = aux.Exists(s.filter, LOCATION_DECK),
    operation = function(_, p) aux.Search(p, s.filter) end,
  })
end
