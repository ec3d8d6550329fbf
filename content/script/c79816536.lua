-- A Hammer and a Handful of Nails
local s, id = GetID()

function s.filter(m) return m:IsSetCard(0x1D6) and m:IsType(TYPE_PENDULUM) and m:IsLevelBelow(4) end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SEARCH | CATEGORY_FROM_DECK, possible = aux.Exists(s.filter, LOCATION_DECK),
    operation = function(_, p)
      if Duel.CountCards(p, LOCATION_PZONE) > 0 or not aux.HasFreeScale(nil, p) or not Duel.SelectYesNo(p, aux.Stringid(id, 0)) then return aux.Search(p, s.filter) end
      Duel.PlaceScale(Duel.Select(SELECT_ANY, p, s.filter, LOCATION_DECK, 0):First())
      Duel.ShuffleDeck(p)
    end,
  })
end
