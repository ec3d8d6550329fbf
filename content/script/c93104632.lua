-- Calcurion Assembly
local s, id = GetID()

function s.filter(c) return c:IsSetCard(0x1D1) and c:IsMonster() end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation{
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_SEARCH | CATEGORY_FROM_DECK,
    possible = aux.CanSummonTokens(id + 1),
    operation = function(_, p)
      if #aux.SummonTokens(p, id + 1) > 0 and Duel.Has(s.filter, p, LOCATION_DECK) and Duel.SelectYesNo(p, aux.Stringid(id, 0)) then
        aux.Search(p, s.filter)
      end
    end,
  })
end
