-- Weepwater Wellspring
local s = GetID()

function s.wellUp(e, p)
  if not aux.SummonSelf()(e, p) then return end
  if Duel.SendToGrave(Duel.Select(SELECT_TO_GRAVE, p, Card.IsMonster, LOCATION_HAND, 0)) > 0 then aux.Mill(p, 3) end
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Ignition({
    range = LOCATION_HAND, count = 1, key = 1, condition = aux.Exists(Card.IsMonster, LOCATION_HAND),
    possible = aux.AND(aux.CanSummonSelf, aux.Mills(3).possible), operation = s.wellUp,
    also = CATEGORY_TO_GRAVE | CATEGORY_FROM_DECK,
  }, aux.SummonsItself()))
  aux.AddWeepwaterFusion(c)
end
