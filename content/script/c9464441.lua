-- Dowser of the Scree
local s = GetID()

function s.isRock(m) return m:IsRace(RACE_ROCK) end
function s.isWater(m) return m:IsAttribute(ATTRIBUTE_WATER) end

s.dowse = {can = aux.Exists(s.isRock, LOCATION_DECK), act = function(_, p) Duel.Reveal(1 - p, Duel.Find(s.isRock, p, LOCATION_DECK):First()) end}

function s.initial_effect(c)
  aux.AddSynchroProcedure(c, nil, nil, 1)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Ignition{
    count = 1, key = 1, category = CATEGORY_TO_HAND, cost = s.dowse, possible = aux.Exists(nil, 0, LOCATION_ONFIELD),
    operation = function(_, p) Duel.SendToHand(Duel.Select(SELECT_RETURN_TO_HAND, p, nil, 0, LOCATION_ONFIELD)) end,
  })
  c:RegisterEffect(Effect.Quick({
    desc = 1, count = 1, key = 2, condition = aux.AnswersOpponent(aux.NOT(aux.IsMonsterEffect)), possible = aux.Exists(s.isWater, LOCATION_GRAVE),
  }, aux.CountersAndDestroys()))
end
