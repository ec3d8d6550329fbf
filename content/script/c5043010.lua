-- Doorman of the Snug
local s = GetID()

function s.initial_effect(c)
  aux.AddLinkProcedure(c, nil, 2, 4)
  c:EnableReviveLimit()
  c:RegisterEffect(Effect.Quick({cost = aux.OnceOnField()}, aux.ReturnsToHand(Card.IsFaceup, 0, LOCATION_MZONE)))
end
