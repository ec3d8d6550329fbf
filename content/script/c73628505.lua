-- Ask the Way to the Fair
local s = GetID()

function s.filter(c) return c:IsSpell() and c:IsType(TYPE_FIELD) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, possible = aux.Exists(s.filter, LOCATION_DECK),
    operation = function(_, p) aux.Search(p, s.filter) end,
  })
end
