-- Hare at the Rainbow's End
local s = GetID()

function s.twinOf(m) return Duel.Find(Card.IsCode, m:GetControler(), LOCATION_DECK, 0, m, m:GetCode()):First() end
function s.hasTwin(m) return m:IsType(TYPE_NORMAL) and m:IsLevel(4) and m:IsCanBeSpecialSummoned() and s.twinOf(m) ~= nil end

function s.operation(_, p)
  if Duel.CountFreeZones(p, LOCATION_MZONE) < 2 then return end
  local pair = Duel.Select(SELECT_SPECIAL_SUMMON, p, s.hasTwin, LOCATION_DECK, 0)
  if #pair == 0 then return end
  Duel.SpecialSummon(pair:Add(s.twinOf(pair[1])), p)
  for m in pair:Filter(Card.IsOnField):Each() do aux.AtEndPhase(m, Duel.Destroy) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, cost = aux.BanishSelf,
    possible = function(_, p) return Duel.CountFreeZones(p, LOCATION_MZONE) >= 2 and Duel.Has(s.hasTwin, p, LOCATION_DECK) end, operation = s.operation,
  })
end
