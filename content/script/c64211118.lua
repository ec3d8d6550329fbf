-- Umpire from over the Hill
local s, id = GetID()

local DECKS = LOCATION_DECK | LOCATION_EXTRA

function s.filter(m, _, p)
  local isWitness = m:GetRank() == 4 or (m:GetLevel() == 4 and m:IsRace(RACE_CYBERSE) and m:IsLocation(LOCATION_DECK))
  return isWitness and m:IsCanBeSpecialSummoned(p, m:IsLocation(LOCATION_EXTRA))
end

function s.differ(chosen) return not chosen:All(Card.IsAttribute, chosen:First():GetAttribute()) end

function s.operation(e, p)
  local witness = Duel.Select(SELECT_SPECIAL_SUMMON, p, s.filter, DECKS, 0, 1, 1, nil, e, p):First()
  if witness and Duel.SpecialSummon(witness, p) > 0 then aux.AtEndPhase(witness, function(m) Duel.SendToDeck(m, SEQ_DECKSHUFFLE) end) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, function(m) return m:IsType(TYPE_EFFECT) end, 3, 5, s.differ)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    count = 1, category = CATEGORY_SPECIAL_SUMMON | CATEGORY_FROM_DECK, condition = aux.InMainPhase, possible = aux.Exists(s.filter, DECKS),
    operation = s.operation,
  })
end
