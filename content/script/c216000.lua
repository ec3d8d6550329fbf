-- Glasswright Blower
local s = GetID()

function s.isGlass(card) return card:IsFaceupEx() and card:IsSetCard(0x1DA) end
function s.filter(card) return s.isGlass(card) and not card:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Trigger{
    event = {EVENT_NORMAL_SUMMONED, EVENT_SPECIAL_SUMMONED},
    canMiss = true, count = 1, key = 1, category = CATEGORY_DESTROY | CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    condition = aux.Exists(s.isGlass, LOCATION_ONFIELD | LOCATION_HAND), possible = aux.Exists(aux.CanSearch(s.filter), LOCATION_DECK),
    operation = function(_, p)
      if Duel.Destroy(Duel.Select(SELECT_DESTROY, p, s.isGlass, LOCATION_ONFIELD | LOCATION_HAND, 0, 1, 1, c)) > 0 then aux.Search(p, s.filter) end
    end,
  })
end
