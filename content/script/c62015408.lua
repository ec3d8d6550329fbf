-- Spoilsport on the Stile
local s = GetID()

function s.isOutnumbered(_, p) return Duel.CountCards(p, 0, LOCATION_MZONE) > Duel.CountCards(p, LOCATION_MZONE) end

function s.operation(_, p)
  local shown = Duel.Select(SELECT_REVEAL, p, nil, LOCATION_EXTRA, 0):First()
  if not shown then return end
  Duel.Reveal(1 - p, shown)
  Duel.Banish(Duel.Find(function(m) return m:IsCode(shown:GetCode()) end, p, 0, LOCATION_EXTRA))
end

function s.initial_effect(c)
  c:RegisterEffect(Effect.Quick{
    range = LOCATION_HAND, category = CATEGORY_BANISH, condition = s.isOutnumbered, cost = aux.DiscardSelf,
    possible = aux.AND(aux.Exists(nil, LOCATION_EXTRA), aux.Exists(Card.IsAbleToRemove, 0, LOCATION_EXTRA)), operation = s.operation,
  })
end
