-- Hollow Vigil Long Corridor
local s, id = GetID()

function s.isRecruit(m) return m:IsSetCard(0x1D5) and m:IsLevel(4) and m:IsCanBeSpecialSummoned() end

function s.operation(_, p)
  local walking = aux.Mill(p, 2):Filter(s.isRecruit)
  if #walking > 0 and Duel.SelectYesNo(p, aux.Stringid(id, 0)) then
    Duel.SpecialSummon(Duel.SelectFrom(p, walking, 1, 1, SELECT_SPECIAL_SUMMON), p)
  end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 2, function(chosen) return chosen:Any(Card.IsLinkSetCard, 0x1D5) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, category = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK | CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_GRAVE,
    condition = function(_, p) return Duel.CountCards(p, LOCATION_DECK) >= 2 end, operation = s.operation,
  })
end
