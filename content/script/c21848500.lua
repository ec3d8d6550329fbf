-- Quirlish Queen Sandglass
local s, id = GetID()

function s.isLost(c) return c:IsSetCard(0x1BF) and c:IsFaceup() end

function s.operation(e, p)
  if Duel.SendToDeck(e:GetTargets(), SEQ_DECKSHUFFLE) > 0 then Duel.Banish(Duel.Select(SELECT_BANISH, p, Card.IsAbleToRemove, 0, LOCATION_ONFIELD)) end
end

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 3, function(g) return g:Any(Card.IsSetCard, 0x1BF) end)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick{
    count = 1, key = 1, category = CATEGORY_BANISH | CATEGORY_TO_DECK, possible = aux.Exists(Card.IsAbleToRemove, 0, LOCATION_ONFIELD),
    target = aux.Target(s.isLost, LOCATION_REMOVED, 0, 1, 1, SELECT_TO_DECK), operation = s.operation,
  })
  aux.AddQuirlishReturn(c, 300, 1)
end
