-- Auralith under Quellith Ice
local s = GetID()

s.isPrice = aux.AND(Card.IsFaceup, aux.IsQuellith)

function s.operation(e, p)
  if not aux.NegateAndDestroy() then return end
  Duel.Destroy(Duel.Select(SELECT_DESTROY, p, s.isPrice, LOCATION_ONFIELD, 0, 1, 1, e:GetHandler()))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Activation({
    condition = aux.AnswersOpponent(), possible = aux.Exists(s.isPrice, LOCATION_ONFIELD), operation = s.operation,
  }, aux.CountersAndDestroys()))
end
